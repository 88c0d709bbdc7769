namespace Mobbi.AnimalNurturing;

/// <summary>
/// Moves the pet as a whole: to its spot in a room, and up, down or sideways in its reactions. The limbs are moved by animation clips.
/// </summary>
public sealed class AN_PetAnimator : HouseComponent
{
    const float jumpHeight = .3f;
    const float jumpDuration = .35f;
    const float rotationAngle = 15;
    const float rotationDuration = .2f;

    const float PettingHeight = .2f;
    const float HappyHeight = .5f;

    /// <summary>Yaw of the pet after it has waved, in degrees.</summary>
    const float FinalYaw = 8;

    const int JumpCount = 3;
    const int WaveCount = 3;

    /// <summary>The pet's spot in the current room. Null until the pet has entered the house.</summary>
    Transform? place;

    /// <summary>Snaps the pet to its spot in a room, and cancels its movements.</summary>
    /// <param name="newPlace">The pet's spot in the room.</param>
    public void MoveTo(Transform newPlace)
    {
        place = newPlace;
        KillTweens();
    }

    /// <summary>Cancels the pet's movement tweens, and resets its position and rotation in the room.</summary>
    public void KillTweens()
    {
        ReturnToPlace();
        Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Makes the pet jump for joy, to greet the player.</summary>
    public void Jump()
    {
        var pet = House.pet.petObject!.Transform;
        pet.PunchPosition(new(0, jumpHeight, 0), jumpDuration, vibrato: 1).WithEase(Ease.InOutBounce).Repeat(JumpCount, LoopMode.PingPong);
    }

    /// <summary>
    /// Makes the pet sway from side to side while it waves at the player. Afterwards, the pet stays turned slightly to the side.
    /// </summary>
    public void RotateWaving()
    {
        var wave = Tweening.Sequence(Transform);
        for (int i = 0; i < WaveCount; i++)
        {
            wave.Append(Turn(new(0, 0, rotationAngle)));
            wave.Append(Turn(new(0, 0, -rotationAngle)));
        }
        wave.Append(Turn(new(0, FinalYaw, 0)));
    }

    /// <summary>Makes the pet bob up and down in reaction to a stroke that it likes.</summary>
    public void PettingFeedback() =>
        StartReaction(static pet => pet.PunchPosition(new(0, PettingHeight, 0), seconds: 1, vibrato: 2, elasticity: 0));

    /// <summary>Makes the pet bounce up and down in reaction to a stroke that makes it happy.</summary>
    public void HappyFeedback() =>
        StartReaction(static pet => pet.PunchPosition(new(0, HappyHeight, 0), seconds: 1, vibrato: 5, elasticity: 0));

    /// <summary>Makes the pet shake with annoyance, for example in reaction to too many strokes.</summary>
    public void PettingAnnoyedFeedback() => StartReaction(static pet => pet.ShakePosition(new(.2f), seconds: 1));

    Tweener Turn(Vector3 angles) => Transform.RotateLocalTo(angles, rotationDuration).WithEase(Ease.OutQuad);

    /// <summary>Cancels the pet's movement tweens, and snaps it back to its position in the room. Does not reset the rotation.</summary>
    void ReturnToPlace()
    {
        Tweening.Kill(Transform);
        if (place is not null) Transform.LocalPosition = place.Position;
    }

    // Starts a movement of the pet in reaction to a stroke, in place of the previous one. A pet that has just waved turns back smoothly.
    void StartReaction(Func<Transform, Tweener> createTween)
    {
        ReturnToPlace();
        Turn(default);
        createTween(Transform).WhenEnded(() => House.SetBusy(BusyStates.Petted, isBusy: false));
    }
}
