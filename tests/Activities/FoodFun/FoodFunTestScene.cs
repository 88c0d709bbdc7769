namespace Mobbi.FoodFun.Tests;

/// <summary>Extension methods for tests that open, leave and re-enter a scene of the food play set, and drag its components.</summary>
static class FoodFunTestScene
{
    public static PlaySession Open(string place, int seed = 1)
    {
        FoodFunSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"FoodFun/{place}"), seed)
            .WaitUntil(() => SubSceneSession.Current is { HasArrived: true }).Wait(.1f);
    }

    public static PlaySession LeaveAndReturn(this PlaySession play, float away = 2) =>
        play.Tap("Left arrow").Wait(away).Tap("Right arrow").Wait(2);

    public static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    /// <summary>Taps a world position.</summary>
    public static PlaySession Tap(this PlaySession play, Vector3 position) => play.Tap(position);

    public static PlaySession Tap(this PlaySession play, Component component, float above = 0) =>
        play.Tap(component.Transform.Position.Add(y: above));

    /// <summary>Taps a component with a finger that slips by 2% of the screen height.</summary>
    public static PlaySession TapAndSlip(this PlaySession play, Component component, float above = 0) =>
        play.Touch(component.Transform.Position.Add(y: above)).MoveBy(x: .02f * Screen.Height, seconds: .1f).Lift();

    /// <summary>Moves a finger horizontally by a distance in pixels. Positive to the right.</summary>
    public static TestFinger MoveBy(this TestFinger finger, float x, float seconds = .5f) =>
        finger.MoveTo(finger.Position.Add(x: x), seconds);

    /// <summary>Drags a component to a world position, and holds it there before releasing it.</summary>
    public static PlaySession Carry(this PlaySession play, Component component, Vector3 to, float above = 0, float holdFor = .3f)
    {
        return play.Touch(component.Transform.Position.Add(y: above)).MoveTo(to).Wait(holdFor).Lift();
    }
}
