using System.Reflection;
using System.Text.RegularExpressions;

namespace Figwick.Engine.Tests.Drawing;

public sealed partial class ShaderTests
{
    /// <summary>Only some graphics cards refuse a whole number where a float belongs, and tests run without a card.</summary>
    [Fact]
    public void Every_number_in_a_shader_is_a_float()
    {
        string[] shaders =
        [
            .. typeof(ShaderProgram).Assembly.GetTypes()
                .SelectMany(static type => type.GetFields(BindingFlags.Static | BindingFlags.NonPublic))
                .Where(static field => field.IsLiteral).Select(static field => field.GetRawConstantValue()).OfType<string>()
                .Where(static text => text.StartsWith("#version")),
        ];
        Assert.NotEmpty(shaders);
        Assert.All(shaders, static code => Assert.DoesNotMatch(WholeNumber, code));
    }

    [GeneratedRegex(@"(?<!#version |location = |[\w.])\d+(?![\w.])")]
    private static partial Regex WholeNumber { get; }
}
