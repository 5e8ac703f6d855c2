/*
 * Writes two crash reports to the data folder and reads them back as equal values, sorted by time,
 * with a stray text file ignored.
 */
namespace Figwick.Engine.Tests;

public sealed class CrashReportTests
{
    [Fact]
    public void Each_crash_is_found_again_in_its_order_and_other_files_are_not()
    {
        using var game = new GameDriver();
        Assert.Empty(CrashReports.All);
        CrashReport early = new(new(2030, 1, 2, 9, 0, 0), "Out of\nbatteries"), late = new(early.Time.AddMilliseconds(5), "Stepped on");
        CrashReports.Write(Folders.Data, late);
        // Written last but expected first, so the order cannot come from writing.
        CrashReports.Write(Folders.Data, early);
        File.WriteAllText(Path.Combine(Folders.Data, "crashes", "notes.txt"), "");
        Assert.Equal([early, late], CrashReports.All);
    }
}
