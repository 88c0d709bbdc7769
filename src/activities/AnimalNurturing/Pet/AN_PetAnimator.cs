namespace Mobbi.AnimalNurturing;

/// <summary>
/// Moves the whole pet: to its place in a room, and up, down or sideways when it reacts. Its limbs are moved by animation clips.
/// </summary>
public sealed class AN_PetAnimator : HouseComponent
{
    const float jumpHeight = .3f;
    const float jumpDuration = .35f;
    const float rotationAngle = 15;
    const float rotationDuration = .2f;

    /// <summary>Number of jumps or waves in a row.</summary>
    const int times = 3;

    /// <summary>The pet's place in the current room. Null until the pet has entered the house.</summary>
    Transform? place;

    /// <summary>Places the pet in a room.</summary>
    public void MoveTo(Transform newPlace)
    {
        place = newPlace;
        KillTweens();
    }

    /// <summary>Stops all movements and returns the pet to its place.</summary>
    public void KillTweens()
    {
        Tweening.Kill(Transform);
        if (place is not null) Transform.LocalPosition = place.Position;
        Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Makes the pet jump for joy when it greets the player.</summary>
    public void Jump()
    {
        var pet = House.pet.petObject!.Transform;
        pet.Punch(new(0, jumpHeight, 0), jumpDuration, vibrato: 1).Eased(Ease.InOutBounce).Repeat(times, LoopMode.PingPong);
    }

    /// <summary>Sways the pet from side to side, and then turns it a little.</summary>
    public void RotateWaving()
    {
        var wave = Tweening.Sequence(Transform);
        for (int i = 0; i < times; i++)
        {
            wave.Append(Turn(new(0, 0, rotationAngle)));
            wave.Append(Turn(new(0, 0, -rotationAngle)));
        }
        wave.Append(Turn(new(0, 8, 0)));
    }

    /// <summary>Reaction to a stroke that the pet likes.</summary>
    public void PettingFeedback() => React(static pet => pet.Punch(new(0, .2f, 0), 1, vibrato: 2, elasticity: 0));

    /// <summary>Reaction to a stroke that makes the pet happy.</summary>
    public void HappyFeedback() => React(static pet => pet.Punch(new(0, .5f, 0), 1, vibrato: 5, elasticity: 0));

    /// <summary>Reaction to a stroke that annoys the pet.</summary>
    public void PettingAnnoyedFeedback() => React(static pet => pet.Shake(new(.2f), 1));

    Tweener Turn(Vector3 angles) => Transform.RotateLocalTo(angles, rotationDuration).Eased(Ease.OutQuad);

    // A new reaction replaces the previous one, and starts at the pet's place. A pet that has just waved turns back smoothly.
    void React(Func<Transform, Tweener> startReaction)
    {
        var rotation = Transform.LocalRotation;
        KillTweens();
        Transform.LocalRotation = rotation;
        Turn(default);
        startReaction(Transform).WhenKilled(() => House.SetBusy(Busy.Petted, false));
    }
}
