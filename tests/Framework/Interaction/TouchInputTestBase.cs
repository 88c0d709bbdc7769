using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of an object with a touch input component. Records the touches that it reports.</summary>
public abstract class TouchInputTestBase
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];
    protected readonly MobbiTouchInput toy;

    protected TouchInputTestBase() => toy = LogTouches(AddBox("Toy").Add<MobbiTouchInput>());

    protected MobbiTouchInput LogTouches(MobbiTouchInput toy)
    {
        toy.OnTouch += (_, value, type) => events.Add(Describe(type, value));
        return toy;
    }

    // The value of a drag event is a squared distance on the screen.
    protected static string Describe(MobbiTouchInputType type, float value)
    {
        if (type is MobbiTouchInputType.DragUpdate or MobbiTouchInputType.DragEnd) return $"{type} {MathF.Sqrt(value):0} px";
        return value == 0 ? $"{type}" : $"{type} {value:0.##}";
    }

    protected string TakeEvents() => events.JoinAndClear();
}
