using Mobbi.AttachPoints;

namespace Toybox.Examples;

/// <summary>Moves as long as somebody sits on it and nobody is on his way.</summary>
public sealed class Ride : Component
{
    public List<AttachPoint> seats = [];

    public string sound = "";

    public PlaygroundGame? game;

    bool isMoving;

    protected override void OnUpdate()
    {
        bool hasRider = false;
        foreach (var seat in seats) hasRider |= seat.Attached is not null;
        hasRider &= !game!.IsCarrying;
        if (hasRider == isMoving) return;
        isMoving = hasRider;
        this.Get<Animator>()!.SetBool("IsWorking", isMoving);
        if (isMoving) Sound.Play(sound, Transform);
    }
}
