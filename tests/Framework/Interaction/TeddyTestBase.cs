using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of a draggable teddy bear that snaps to pegs and hands.</summary>
public abstract class TeddyTestBase
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    private protected readonly TestTeddy teddy = TestTeddy.CreateTeddy();

    protected TeddyTestBase() => play.Wait(Time.FrameSeconds);

    /// <summary>Returns the events of the teddy bear and of all holders since the last call.</summary>
    protected string TakeEvents() => teddy.TakeEvents();

    protected BaseSnapPeg AddPeg(string name, float x, float y = 0)
    {
        var peg = new SceneObject(name);
        peg.Transform.Position = new(x, y, 0);
        teddy.Item.AddSnapPeg(peg.Add<BaseSnapPeg>());
        return peg.Get<BaseSnapPeg>()!;
    }

    private protected FakeItemHolder AddHolder(string name, float x)
    {
        var sceneObject = new SceneObject(name);
        // Draggable items measure their distance to a holder from this position.
        sceneObject.Transform.Position = new(x, -.2f, 0);
        var hands = sceneObject.AddChild("In hands", new(0, 2, 0)).Transform;
        var holder = sceneObject.Add<FakeItemHolder>(holder =>
        {
            holder.teddy = teddy;
            holder.ItemHoldParent = hands;
        });
        teddy.Item.AddSnapToCharacter(holder);
        return holder;
    }

    /// <summary>
    /// Drags the teddy bear to several positions, staying two frames at each, and returns the finger, which still holds it.
    /// </summary>
    /// <param name="positions">X coordinates, in units.</param>
    protected TestFinger Drag(params float[] positions)
    {
        var finger = play.Touch(PixelAt(0));
        foreach (float x in positions) finger.MoveTo(PixelAt(x), seconds: 0).Wait(2 * Time.FrameSeconds);
        return finger;
    }
}
