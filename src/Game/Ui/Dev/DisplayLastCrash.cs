namespace Figwick.Ui;

/// <summary>Shows when the game last crashed, and what all its crashes have left behind, the newest first.</summary>
public sealed class DisplayLastCrash : Component
{
    public Label textTimeMesh;
    public Label textDescrMesh;

    public void UpdatedTextWithLastCrash()
    {
        List<CrashReport> reports = CrashReports.All;
        reports.Reverse();
        textTimeMesh.Text = reports is [var last, ..] ? $"{last.Time:F}" : "";
        textDescrMesh.Text = reports is [] ? "No crashes" : string.Join('\n', reports.Select(Describe));
    }

    static string Describe(CrashReport report) => $"**********\n{report.Time:D}\n{report.Text}";
}
