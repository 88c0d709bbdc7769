using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Registry of the attach points for figures along the railway line: seats for people, and figures' arms for pets.</summary>
sealed class AttachPointRegistry
{
    // Attach points of all seats for figures, on the train and at the stations.
    readonly List<AttachPoint> allTottleAttachPoints = [];

    // Attach points in the arms of all figures, for pets.
    readonly List<AttachPoint> petHoldPoints = [];

    public void Add(AttachPoint point)
    {
        var points = GetPointsOfKind(point);
        if (!points.Contains(point)) points.Add(point);
    }

    List<AttachPoint> GetPointsOfKind(AttachPoint point) => point is PetHoldPoint_TSG ? petHoldPoints : allTottleAttachPoints;

    public void Remove(AttachPoint point) => GetPointsOfKind(point).Remove(point);

    /// <summary>
    /// Returns the attach points for a figure: seats for people, arms for pets. The list is live, so it includes attach points that are
    /// added later.
    /// </summary>
    public List<AttachPoint> GetPointsFor(TSG_Tottle tottle) => tottle.IsPet ? petHoldPoints : allTottleAttachPoints;

    /// <summary>
    /// Returns a free seat on the train. If there is none, removes a random rider from its seat and returns that rider too.
    /// </summary>
    public (TrainTottleAttachPoint_TSG Seat, TSG_Tottle? Tottle) VacateTrainSeat()
    {
        var allSeats = allTottleAttachPoints.OfType<TrainTottleAttachPoint_TSG>().ToList();
        // Excludes seats that are covered by a brick, and seats on loose bricks.
        var usableSeats = allSeats.FindAll(static seat => seat is { IsBlocked: false, IsParentPropAttached: true });
        if (usableSeats.Find(static seat => seat.IsAvailable) is { } free) return (free, null);
        var seat = GameRandom.Pick(usableSeats.Count > 0 ? usableSeats : allSeats);
        var rider = seat.Attached as TSG_Tottle;
        rider?.Detach();
        return (seat, rider);
    }
}
