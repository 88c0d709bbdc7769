namespace Toybox.Game.Tests;

static class Screenshot
{
    /// <summary>Saves a screenshot if the tests run with the --pictures option.</summary>
    public static void Save(string name)
    {
        if (Environment.GetEnvironmentVariable("TOYBOX_PICTURES") is not { } folder) return;
        using var capture = new ScreenCapture(Quality.High);
        capture.Save(Path.Combine(folder, name + ".jpg"));
    }
}
