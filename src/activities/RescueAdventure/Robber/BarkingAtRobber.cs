namespace Mobbi.RescueAdventure;

/// <summary>Behaviour of the police dog while the robber is not free: it runs to him and barks until it loses interest.</summary>
sealed class BarkingAtRobber(PoliceDog dog)
{
    /// <summary>Minimum distance between the barking dog and the edge of the screen, in units.</summary>
    const float ScreenMargin = 1;

    /// <summary>Maximum distance between the barking dog and the robber, in units.</summary>
    const float BarkingDistance = 2.25f;

    /// <summary>Maximum angle between the dog's facing direction and the robber for the dog to bark, in degrees.</summary>
    const float MaxFacingError = 10;

    /// <summary>Number of barks before the dog loses interest in a jailed robber.</summary>
    const int MaxBarks = 3;

    float turnVelocity;

    Robber Robber => dog.robber;

    Transform Body => dog.Transform;

    /// <summary>Coroutine that makes the dog run to the nearest spot for barking at the robber.</summary>
    public IEnumerator<Wait> RunToRobber()
    {
        while (!Robber.IsFree() && GetDistanceToBarkingPlace() != 0)
        {
            RunToBarkingPlace();
            yield return Wait.NextFrame;
        }
    }

    /// <summary>Coroutine that makes the dog bark at the robber until it loses interest, or until he is free again.</summary>
    public IEnumerator<Wait> BarkRepeatedly()
    {
        int barkCount = 0;
        while (ShouldBark(barkCount))
        {
            dog.SetTemporaryObjectOfInterest(Robber.Transform, barkCount + 3, overrideCurrent: false);
            yield return Wait.For(FaceRobber());
            if (Robber.IsFree()) yield break;
            dog.SetTriggerBriefly("Bark", resetAfter: .3f);
            dog.PlayOnce(dog.barkClip);
            barkCount++;
            yield return Wait.Seconds(GetPauseAfterBark(barkCount));
        }
    }

    IEnumerator<Wait> FaceRobber()
    {
        while (!Robber.IsFree() && IsTurnedAwayFromRobber())
        {
            TurnToRobber();
            yield return Wait.NextFrame;
        }
        dog.CurrentWalkSpeed = 0;
    }

    /// <summary>Whether the dog should bark again: the robber is not free, and the dog has not lost interest yet.</summary>
    /// <param name="previousBarks">Number of barks so far.</param>
    bool ShouldBark(int previousBarks)
    {
        bool hasLostInterest = Robber.IsInJail && previousBarks >= MaxBarks;
        return !Robber.IsFree() && !hasLostInterest;
    }

    /// <summary>Returns a random pause between two barks, in seconds. It tends to get longer with each bark.</summary>
    static float GetPauseAfterBark(int barkCount)
    {
        float random = GameRandom.NextValue;
        return Math.Clamp((1 - random * random) * (barkCount + 1), .5f, 10);
    }

    /// <summary>
    /// Returns the signed horizontal distance that the dog should run to get on-screen and close to the robber, in units, or 0 if it can
    /// bark from its current position.
    /// </summary>
    float GetDistanceToBarkingPlace()
    {
        var camera = Camera.GetCameraOf(dog);
        float x = Body.Position.X;
        if (!camera.IsInView(Body.Position, ScreenMargin)) return camera.Transform.Position.X - x;
        float distance = Robber.Transform.Position.X - x;
        return MathF.Abs(distance) > BarkingDistance ? distance : 0;
    }

    /// <summary>Moves the dog towards its spot for barking. Must be called once per frame.</summary>
    void RunToBarkingPlace()
    {
        dog.CurrentWalkSpeed = dog.RunSpeed;
        var direction = new Vector3(MathF.Sign(GetDistanceToBarkingPlace()), 0, 0);
        Body.Rotation = Angle.LookRotation(direction);
        Body.Position += direction * (dog.RunSpeed * Time.Delta);
    }

    bool IsTurnedAwayFromRobber() => Angle.Between(Body.Forward with { Y = 0 }, GetDirectionToRobber()) > MaxFacingError;

    /// <summary>Gradually turns the dog towards the robber. Must be called once per frame.</summary>
    void TurnToRobber()
    {
        dog.CurrentWalkSpeed = dog.walkMaxSpeed;
        var targetRotation = Angle.LookRotation(GetDirectionToRobber());
        Body.Rotation = GeometryClasses.SmoothDampRotation(Body.Rotation, targetRotation, ref turnVelocity, dog.turnSmoothTime);
    }

    Vector3 GetDirectionToRobber() => (Robber.Transform.Position - Body.Position).With(y: 0);
}
