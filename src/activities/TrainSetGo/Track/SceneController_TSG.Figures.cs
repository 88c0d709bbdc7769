using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

// Who is on the line, and where they can be put.
public partial class SceneController_TSG
{
    readonly List<TSG_Tottle> activeTottles = [];
    readonly List<AttachPoint> allTottleAttachPoints = [];
    readonly List<TrainTottleAttachPoint_TSG> trainTottleAttachPoints = [];

    public void RegisterTottle(TSG_Tottle tottle)
    {
        if (activeTottles.Contains(tottle)) return;
        activeTottles.Add(tottle);
        OfferPlaces(tottle);
    }

    public void UnregisterTottle(TSG_Tottle tottle) => activeTottles.Remove(tottle);

    public void RegisterAttachPoint(AttachPoint point)
    {
        if (allTottleAttachPoints.Contains(point)) return;
        allTottleAttachPoints.Add(point);
        foreach (var tottle in activeTottles) OfferPlaces(tottle);
    }

    public void UnregisterAttachPoint(AttachPoint point)
    {
        if (!allTottleAttachPoints.Remove(point)) return;
        foreach (var tottle in activeTottles) OfferPlaces(tottle);
    }

    public void RegisterTrainAttachPoint(TrainTottleAttachPoint_TSG seat)
    {
        if (!trainTottleAttachPoints.Contains(seat)) trainTottleAttachPoints.Add(seat);
    }

    public void UnregisterTrainAttachPoint(TrainTottleAttachPoint_TSG seat) => trainTottleAttachPoints.Remove(seat);

    /// <summary>A seat on the train. If all are taken, somebody has to get up, and is told too.</summary>
    public (TrainTottleAttachPoint_TSG Seat, TSG_Tottle? Tottle) GetTrainTottleAttachPoint()
    {
        // Nobody could sit down where a brick stands, or on one that lies about.
        var seats = trainTottleAttachPoints.FindAll(static seat => seat is { IsBlocked: false, IsParentPropAttached: true });
        if (seats.Find(static seat => seat.IsAvailable) is { } free) return (free, null);
        var taken = Chance.Pick(seats.Count > 0 ? seats : trainTottleAttachPoints);
        var tottle = taken.Attached as TSG_Tottle;
        tottle?.Detach();
        return (taken, tottle);
    }

    void OfferPlaces(TSG_Tottle tottle)
    {
        tottle.ClearAttachPoints();
        // Arms are for pets, and seats for everybody else.
        tottle.AddAttachPoints(allTottleAttachPoints.Where(point => point is PetHoldPoint_TSG == tottle.IsPet));
    }
}
