using System.Diagnostics;

namespace Toybox.Recordings;

static class Shell
{
    /// <summary>Runs a program and waits until it exits. Throws an exception if the program fails.</summary>
    public static void Run(string program, string arguments)
    {
        using var process =
            Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        process.OutputDataReceived += static (_, _) => { };
        process.BeginOutputReadLine();
        string errors = process.StandardError.ReadToEnd();
        process.WaitForExit();
        if (process.ExitCode != 0) throw new InvalidOperationException($"{program} {arguments}\n{errors}");
    }
}
