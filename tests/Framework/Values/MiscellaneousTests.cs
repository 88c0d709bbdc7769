/*
 * Tests a mixture of small helpers: coloured logging, enumerators, haptic feedback, external links
 * and debug lines. The constructor starts the world and then records each log line with its level,
 * and several tests look only at the last recorded line. Handlers and factories are static, so
 * they have to be taken back after use.
 */
using Mobbi;
using Mobbi.Private.Extensions;
using Quillmark.Device;
using Quillmark.Device.Utils;

namespace Toybox.Framework.Tests;

public sealed class MiscellaneousTests : IDisposable
{
    readonly List<(Log.Level, string)> lines = [];

    public MiscellaneousTests()
    {
        World.Start();
        Log.LineWritten += AddLine;
    }

    /// <summary>
    /// Ends the recording, since the static event would go on calling this instance.
    /// </summary>
    public void Dispose() => Log.LineWritten -= AddLine;

    void AddLine(Log.Line line) => lines.Add((line.Level, line.Text));

    [Fact]
    public void Log_lines_are_coloured()
    {
        ColorLog.Log("a", ColorLog.Color.DarkBlue);
        ColorLog.Warn("b");
        ColorLog.Error("c");
        Assert.Equal([(Log.Level.Info, "<color=darkblue>a</color>"), (Log.Level.Warning, "<color=orange>b</color>"),
            (Log.Level.Error, "<color=red>c</color>")], lines);
    }

    [Fact]
    public void Enumerator_continues_as_a_sequence_from_its_current_position()
    {
        var numbers = Enumerable.Range(1, 5).GetEnumerator();
        numbers.MoveNext();
        numbers.MoveNext();
        // Two steps have already used up 1 and 2. Both sequences advance the same enumerator, so
        // the second one gets only what the first left.
        Assert.Equal([3, 4], numbers.ToIEnumerable().Take(2));
        Assert.Equal([5], numbers.ToIEnumerable());
    }

    [Fact]
    public void Missing_haptic_feedback_is_only_logged()
    {
        int ticks = 0;
        // No factory is set at this point. The exception is caught inside the call and turns into
        // a log line.
        MobileDevice.PerformHapticFeedback();
        Assert.StartsWith("[MobileDevice::PerformHapticFeedback] Exception: ", lines[^1].Item2);

        // The factory returns the action that performs the feedback, so ticks rises only when that
        // action is called.
        MobileDevice.HapticsFactory = () => () => ticks++;
        MobileDevice.PerformHapticFeedback();
        Assert.Equal(1, ticks);
        Assert.Equal("MobileDevice::PerformHapticFeedback", lines[^1].Item2);

        // Other tests expect a device without haptics.
        MobileDevice.HapticsFactory = null;
    }

    [Fact]
    public void Legal_pages_open_as_external_links()
    {
        var opened = new List<string>();
        ExternalLinks.Opened += opened.Add;
        BuildUtils.OpenPrivacyPolicy();
        BuildUtils.OpenTermsAndConditions();
        Assert.Equal([BuildUtils.PrivacyPolicyUrl, BuildUtils.TermsAndConditionsUrl], opened);
    }

    [Fact]
    public void Debug_lines_are_visible_for_one_frame()
    {
        static int Count() => Scenes.FindAll<LineRenderer>().Count(line => line.Count > 0);
        GeometryClasses.DebugLine([new(0, 0), new(1, 0), new(1, 1)], RgbaColour.Black, RgbaColour.White);
        // The lines were requested in this frame and reach a renderer only in a later one.
        Assert.Equal(0, Count());

        var firstTransform = new SceneObject().Transform;
        var secondTransform = new SceneObject().Transform;
        secondTransform.Rotate(y: -90);
        var geometry = new SceneObject().Add<GeometryTests>(geometry =>
        {
            geometry.refDirTransform1 = firstTransform;
            geometry.refDirTransform2 = secondTransform;
            geometry.refAxisTransform = firstTransform;
        });
        World.Step();
        // The three lines come from the angle display. Those drawn directly above are not part of
        // the count any more.
        Assert.Equal(3, Count());
        Assert.Equal("-90", lines[^1].Item2);

        geometry.Remove();
        // The lines are gone once two frames have passed without the component.
        World.Step();
        World.Step();
        Assert.Equal(0, Count());
    }
}
