/*
 * Opens a given address in the browser; SchemeStart inherits this.
 */
namespace Figwick.Services;

public class SchemeTest : Component
{
    public void openApp(string url) => Web.OpenInBrowser(url);
}
