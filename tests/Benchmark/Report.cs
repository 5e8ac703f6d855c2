namespace Figwick.Benchmark;

static class Report
{
    public static void Line(string what, string measured, string aim = "") => Console.WriteLine($"{what,-64}{measured,12}{aim,12}");
}
