using System.Collections.Immutable;
using System.Linq;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Figwick.Analyzers;

/// <summary>
/// A destroyed object equals null, but patterns don't know that: <c>_target is null</c> only tells whether there ever was one. So this
/// reports such patterns on fields and automatic properties, whose object may have been destroyed since. A pattern is fine for an object
/// that was looked up just now.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class KeptReferenceAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor _rule = new("FIG001", "A pattern doesn't see that a kept object was destroyed",
        "This pattern takes a destroyed {0} for a living one: ask \"if (target)\", \"target == null\" or \"target != null\"", "Figwick",
        DiagnosticSeverity.Warning, isEnabledByDefault: true);

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => [_rule];

    public override void Initialize(AnalysisContext context)
    {
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterOperationAction(Look, OperationKind.ConstantPattern, OperationKind.RecursivePattern);
    }

    static void Look(OperationAnalysisContext context)
    {
        var pattern = (IPatternOperation)context.Operation;
        if (AsksWhetherThereIsOne(pattern) && CanBeDestroyed(pattern.InputType) && IsKept(FindAsked(pattern)))
            context.ReportDiagnostic(Diagnostic.Create(_rule, pattern.Syntax.GetLocation(), pattern.InputType.Name));
    }

    /// <summary>Either <c>null</c> or <c>{ }</c>.</summary>
    static bool AsksWhetherThereIsOne(IPatternOperation pattern) => pattern
        is IConstantPatternOperation { Value.ConstantValue: { HasValue: true, Value: null } }
        or IRecursivePatternOperation { PropertySubpatterns.Length: 0, DeconstructionSubpatterns.Length: 0 };

    static bool CanBeDestroyed(ITypeSymbol? type)
    {
        for (; type is not null; type = type.BaseType)
            if (type is { Name: "Destroyable", ContainingNamespace.Name: "Engine" }) return true;
        return false;
    }

    static IOperation? FindAsked(IOperation pattern)
    {
        while (pattern.Parent is INegatedPatternOperation or IBinaryPatternOperation) pattern = pattern.Parent;
        return pattern.Parent switch
        {
            IIsPatternOperation question => question.Value,
            IPropertySubpatternOperation part => part.Member,
            _ => null,
        };
    }

    static bool IsKept(IOperation? asked) => asked switch
    {
        IFieldReferenceOperation => true,
        IPropertyReferenceOperation { Property: var property } => property.ContainingType.GetMembers().OfType<IFieldSymbol>()
            .Any(field => SymbolEqualityComparer.Default.Equals(field.AssociatedSymbol, property)),
        IConditionalAccessOperation access => IsKept(access.WhenNotNull),
        _ => false,
    };
}
