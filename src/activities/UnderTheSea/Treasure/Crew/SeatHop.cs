namespace Mobbi.UnderTheSea;

/// <summary>A passenger's hop from the pier or the sea onto a seat of the submarine.</summary>
sealed class SeatHop(PassengerBoarding boarding, Animal passenger)
{
    static SubmarineController Submarine => SubmarineController.Instance;

    Transform Transform => passenger.Transform;

    /// <summary>Makes the passenger hop onto a free seat, and then move up to the frontmost free seat within reach.</summary>
    /// <param name="landing">Seat that the passenger lands on.</param>
    public IEnumerator<Wait> HopTo(BaseSnapPeg landing)
    {
        var seat = FindFrontSeat(landing);
        PrepareHop(seat);
        yield return JumpTo(landing.Transform);

        seat.Attach(passenger);
        Transform.Parent = seat.Transform;
        Submarine.PunchDown();

        var landingPosition = Transform.LocalPosition;
        passenger.CurrentWalkSpeed = passenger.walkMaxSpeed;
        yield return boarding.Over(.5f * landing.Transform.DistanceTo(seat.Transform),
            progress => Transform.LocalPosition = landingPosition * (1 - progress));
        passenger.CurrentWalkSpeed = 0;
        seat.AnimalDragAttached(passenger);
        seat.AnimalAttachedReleased(passenger);
    }

    // Reserves the seat for the passenger, and starts the jump. The landing seat stays free for the next passenger.
    void PrepareHop(BaseSnapPeg seat)
    {
        passenger.LeaveSeat();
        passenger.IsInAir = false;
        seat.ReserveFor(passenger);
        boarding.PlayClip(boarding.hopClip);
        passenger.animator.SetTrigger("Jump");
        Submarine.lid.OpenLidForJumpInCharacter();
    }

    // Returns the front-most free seat that a passenger can reach from the given seat without passing another passenger.
    static BaseSnapPeg FindFrontSeat(BaseSnapPeg landing)
    {
        var seats = Submarine.snapPegs;
        int index = Array.IndexOf(seats, landing);
        while (index > 0 && seats[index - 1].AttachedItem is null) index--;
        return seats[index];
    }

    Wait JumpTo(Transform target)
    {
        var start = Transform.Position;
        var rotation = Transform.Rotation;
        float horizontalDistance = ((target.Position - start) with { Y = 0 }).Length();
        float maxHeight = Math.Clamp(.67f * horizontalDistance, 1, 2);
        float duration = Math.Clamp(.15f * Transform.DistanceTo(target) + horizontalDistance, .15f, .67f);
        return boarding.Over(duration, progress =>
        {
            float height = maxHeight * Easing.Quadratic.Out(1 - MathF.Abs(2 * progress - 1));
            var position = Vector3.Lerp(start, target.Position, progress).Add(y: height);
            Transform.SetPose(position, Blend.Lerp(rotation, target.Rotation, progress));
        });
    }
}
