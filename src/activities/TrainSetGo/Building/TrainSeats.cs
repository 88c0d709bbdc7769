using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Manages the figures' seats on the train. Finds free seats, and moves riders whose seat has been covered by a brick.</summary>
sealed class TrainSeats(BrickBuildingController_MKTR building)
{
    // Maximum height of a free seat on the train, in units. Higher up, the figure would be behind the brick shelf or above the screen, out
    // of the player's reach.
    const float MaxSeatHeight = 6;

    bool needsUpdate;
    bool hasCoveredRider;

    /// <summary>Requests an update of the covered seats at the end of the frame. Call this after adding or removing a brick.</summary>
    public void RequestUpdate() => needsUpdate = true;

    public void CancelUpdate() => needsUpdate = false;

    /// <summary>Returns the free seat closest to the front of the train, or null if there is none.</summary>
    public TrainTottleAttachPoint_TSG? FindFrontSeat(TSG_Tottle tottle) =>
        GetFreeSeatsFor(tottle).MaxBy(static seat => seat.Transform.Position.X);

    IEnumerable<TrainTottleAttachPoint_TSG> GetFreeSeatsFor(TSG_Tottle tottle) =>
        building.GetTottleAttachPoints().Where(seat => seat.CanAttach(tottle) && seat.Transform.Position.Y < MaxSeatHeight);

    /// <summary>Updates which seats are covered by bricks, if requested, and moves the riders off them. Call this every frame.</summary>
    public void Update()
    {
        if (needsUpdate) UpdateCoveredSeats();
        // Riders only move once no brick is being dragged, because a dragged brick may cover them just in passing.
        if (hasCoveredRider && !building.AnchoredBricks.Exists(static brick => brick.IsDragging)) MoveCoveredRiders();
    }

    // Moves riders that a cab or a coach has covered to the nearest free seats, which are usually inside that brick.
    void MoveCoveredRiders()
    {
        hasCoveredRider = false;
        foreach (var coveredSeat in building.GetTottleAttachPoints())
        {
            if (coveredSeat is { IsBlocked: true, Attached: TSG_Tottle rider }) MoveRider(rider, coveredSeat.Transform.Position);
        }
    }

    void MoveRider(TSG_Tottle rider, Vector3 seatPosition)
    {
        var nearestSeat = GetFreeSeatsFor(rider).MinBy(seat => Vector3.Distance(seat.Transform.Position, seatPosition));
        rider.Detach();
        if (rider.IsDragging) return;
        bool hasNewSeat = nearestSeat?.Attach(rider) == true;
        if (!hasNewSeat) rider.FallOutOfTrainPart();
    }

    public void UpdateCoveredSeats()
    {
        needsUpdate = false;
        hasCoveredRider = false;
        foreach (var seat in building.GetTottleAttachPoints())
        {
            seat.UpdateIsCovered(building.BuiltBricks);
            hasCoveredRider |= seat is { IsBlocked: true, Attached: not null };
        }
    }
}
