namespace Mobbi.FamilyCamping.Tests;

/// <summary>Extension methods for tests that open a scene of the camping trip, or leave and return to it.</summary>
static class CampingTestScene
{
    public static PlaySession Open(string place)
    {
        FamilyCampingSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene($"FamilyCamping/{place}")).Wait(2);
    }

    public static PlaySession LeaveAndReturn(this PlaySession play) => play.Tap("Left arrow").Wait(3).Tap("Right arrow").Wait(3);

    /// <summary>Taps an object like a small child, whose finger slides a little on the screen.</summary>
    public static PlaySession TapWithSlidingFinger(this PlaySession play, string name, float seconds = .1f)
    {
        var position = play.GetTouchPoint(name);
        return play.Touch(position).MoveTo(position.Add(x: Pointers.FingertipPixels / 2), seconds).Lift();
    }

    /// <summary>Asserts that the player can touch an object, which must be on-screen and not completely covered.</summary>
    public static void AssertCanBeTouched(this PlaySession play, string name) =>
        Assert.Null(Record.Exception(() => play.GetTouchPoint(name)));
}
