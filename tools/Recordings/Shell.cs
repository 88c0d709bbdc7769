using System.Diagnostics;

namespace Toybox.Recordings;

static class Shell
{
    /// <summary>Runs a program; its words are separated by spaces.</summary>
    public static void Run(string program, string words)
    {
        using var run = Process.Start(new ProcessStartInfo(program, words) { RedirectStandardOutput = true,
            RedirectStandardError = true })!;
        run.OutputDataReceived += static (_, _) => { };
        run.BeginOutputReadLine();
        string said = run.StandardError.ReadToEnd();
        run.WaitForExit();
        if (run.ExitCode != 0) throw new InvalidOperationException($"{program} {words}\n{said}");
    }
}
