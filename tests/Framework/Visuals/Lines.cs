namespace Toybox.Framework.Tests;

/// <summary>What the log says while it listens.</summary>
sealed class Lines : IDisposable
{
    readonly List<string> lines = [];

    public Lines() => Log.Written += Note;

    public string Text => string.Join('\n', lines);

    public void Dispose() => Log.Written -= Note;

    void Note(Log.Line line) => lines.Add(line.Text);
}
