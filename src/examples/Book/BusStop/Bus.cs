using Mobbi.UI;

namespace Toybox.Examples;

/// <summary>Honks and drives off to the book of five places.</summary>
public sealed class Bus : Friend
{
    const float Leaves = 1.3f;

    /// <summary>Those who stay and wave.</summary>
    public List<Friend> friends = [];

    public Bus() => (move, sound) = ("Wobble", "bus_horn");

    protected override void HandleTap()
    {
        IsTouchable = false;
        base.HandleTap();
        foreach (var friend in friends) friend.Invite();
        Transform.GlideTo(Leaves, x: Transform.Position.X + 26).After(.4f).Eased(Ease.InCubic)
            .WhenDone(() => NavigationUtils.LoadScene(Book.Name, true, false, BusStopScene.Place, null));
    }
}
