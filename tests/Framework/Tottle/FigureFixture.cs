using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

/// <summary>Base class for figure tests. Provides a standing figure, Leo, and an event log.</summary>
public abstract class FigureFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];
    protected readonly MobbiTottle leo = TestFigures.Create<MobbiTottle>();

    protected FigureFixture() => play.Wait(Time.FrameSeconds);

    protected string TakeEvents() => events.JoinAndClear();
}
