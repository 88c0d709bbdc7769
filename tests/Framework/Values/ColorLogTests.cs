/*
 * Records log lines through an event and checks that each text is wrapped in a colour tag at the
 * right level. Warnings and errors have fixed colours, while plain lines take theirs from the
 * caller.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ColorLogTests : IDisposable
{
    readonly List<(Log.Level Level, string Text)> lines = [];

    public ColorLogTests()
    {
        World.Start();
        Log.LineWritten += AddLine;
    }

    /// <summary>
    /// The event is static and would otherwise keep calling this instance after its test.
    /// </summary>
    public void Dispose() => Log.LineWritten -= AddLine;

    void AddLine(Log.Line line) => lines.Add((line.Level, line.Text));

    [Fact]
    public void Log_lines_are_coloured()
    {
        ColorLog.Log("a", ColorLog.Color.DarkBlue);
        ColorLog.Warn("b");
        ColorLog.Error("c");
        Assert.Equal(
            [
                (Log.Level.Info, "<color=darkblue>a</color>"),
                (Log.Level.Warning, "<color=orange>b</color>"),
                (Log.Level.Error, "<color=red>c</color>"),
            ], lines);
    }
}
