namespace Toybox.Framework.Tests;

/// <summary>Test double of the log's output, which records the lines that are written to the log until it is disposed.</summary>
sealed class LogRecorder : IDisposable
{
    readonly List<string> lines = [];

    public LogRecorder() => Log.LineWritten += AddLine;

    public string Text => string.Join('\n', lines);

    public void Dispose() => Log.LineWritten -= AddLine;

    void AddLine(Log.Line line) => lines.Add(line.Text);
}
