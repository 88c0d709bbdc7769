using Mobbi;
using Mobbi.Private.Extensions;
using Quillmark.Device;
using Quillmark.Device.Utils;

namespace Toybox.Framework.Tests;

public sealed class SmallThingsTests : IDisposable
{
    readonly List<(Log.Level, string)> lines = [];

    public SmallThingsTests()
    {
        World.Start();
        Log.LineWritten += AddLine;
    }

    public void Dispose() => Log.LineWritten -= AddLine;

    void AddLine(Log.Line line) => lines.Add((line.Level, line.Text));

    [Fact]
    public void Log_lines_have_their_colour()
    {
        ColorLog.Log("a", ColorLog.Color.DarkBlue);
        ColorLog.Warn("b");
        ColorLog.Error("c");
        Assert.Equal([(Log.Level.Info, "<color=darkblue>a</color>"), (Log.Level.Warning, "<color=orange>b</color>"),
            (Log.Level.Error, "<color=red>c</color>")], lines);
    }

    [Fact]
    public void A_sequence_goes_on_where_its_enumerator_stands()
    {
        var numbers = Enumerable.Range(1, 5).GetEnumerator();
        numbers.MoveNext();
        numbers.MoveNext();
        Assert.Equal([3, 4], numbers.ToIEnumerable().Take(2));
        Assert.Equal([5], numbers.ToIEnumerable());
    }

    [Fact]
    public void A_device_that_cannot_tick_only_says_so()
    {
        int ticks = 0;
        MobileDevice.PerformHapticFeedback();
        Assert.StartsWith("[MobileDevice::PerformHapticFeedback] Exception: ", lines[^1].Item2);
        MobileDevice.HapticsFactory = () => () => ticks++;
        MobileDevice.PerformHapticFeedback();
        Assert.Equal(1, ticks);
        Assert.Equal("MobileDevice::PerformHapticFeedback", lines[^1].Item2);
        MobileDevice.HapticsFactory = null;
    }

    [Fact]
    public void The_pages_of_the_edition_open()
    {
        var opened = new List<string>();
        ExternalLinks.Opened += opened.Add;
        BuildUtils.OpenPrivacyPolicy();
        BuildUtils.OpenTermsAndConditions();
        Assert.Equal([BuildUtils.PrivacyPolicyUrl, BuildUtils.TermsAndConditionsUrl], opened);
    }

    [Fact]
    public void Lines_for_builders_are_seen_for_one_frame()
    {
        static int Count() => Scenes.FindAll<LineRenderer>().Count(line => line.Count > 0);
        GeometryClasses.DebugLine([new(0, 0), new(1, 0), new(1, 1)], RgbaColour.Black, RgbaColour.White);
        Assert.Equal(0, Count());
        var marks = new SceneObject().Add<GeometryTests>(marks =>
            marks.refDirTransform1 = marks.refDirTransform2 = marks.refAxisTransform = new SceneObject().Transform);
        marks.refDirTransform2 = new SceneObject().Transform;
        marks.refDirTransform2.Rotate(y: -90);
        World.Step();
        Assert.Equal(3, Count());
        Assert.Equal("-90", lines[^1].Item2);
        marks.Remove();
        World.Step();
        World.Step();
        Assert.Equal(0, Count());
    }
}
