using Mobbi.Props;
using Mobbi.Tottle;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of figures that can hold a red and a blue balloon.</summary>
public abstract class BalloonFigureFixture
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    protected readonly List<string> events = [];
    protected readonly BaseProp red = TestFigures.CreateProp<Balloon>("Red", x: 4);
    protected readonly BaseProp blue = TestFigures.CreateProp<Balloon>("Blue", x: 5);

    /// <typeparam name="THolder">Type of the component that lets the figure float with two balloons.</typeparam>
    protected MobbiTottle AddFigure<THolder>() where THolder : Component, new()
    {
        var figure = TestFigures.Create<MobbiTottle>(name: "Leo", configure: static sceneObject => sceneObject.Add<THolder>());
        foreach (var balloon in new[] { red, blue }) balloon.AddAttachPoints([figure.Hand(LeftHand), figure.Hand(RightHand)]);
        play.Wait(Time.FrameSeconds);
        return figure;
    }
}
