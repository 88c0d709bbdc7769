using static Mobbi.SchoolDays.Tottle_BELL;

namespace Mobbi.SchoolDays;

/// <summary>Playground equipment in the schoolyard, which offers free spots to idle figures.</summary>
sealed class YardEquipment(SceneController_BELL yard)
{
    /// <summary>Returns a free attach point on randomly chosen equipment, or null if everything is occupied.</summary>
    public (AttachPoint Point, PlaygroundArea Area)? PickFreeSpotFor(Tottle_BELL figure)
    {
        List<(AttachPoint Point, PlaygroundArea Area)> freeSpots = [];
        foreach (var (points, area) in GetEquipmentFor(figure))
        {
            var freePoint = points.FindLast(static point => point.IsAvailable);
            if (freePoint is not null) freeSpots.Add((freePoint, area));
        }
        return freeSpots.Count > 0 ? GameRandom.Pick(freeSpots) : null;
    }

    IEnumerable<(List<AttachPoint> Points, PlaygroundArea Area)> GetEquipmentFor(Tottle_BELL figure)
    {
        yield return (yard.whaleSlide.AttachPoints, PlaygroundArea.Whale);
        yield return (yard.seeSaw.Attachpoints, PlaygroundArea.SeeSaw);
        yield return ([yard.swing.attachPoint], PlaygroundArea.Swing);
        // The teacher does not use the rocket, but is twice as likely to use the whale.
        if (!figure.IsKid) yield return (yard.whaleSlide.AttachPoints, PlaygroundArea.Whale);
        else if (yard.rocket.CanTakeKids) yield return ([yard.rocket.attachpoint], PlaygroundArea.Rocket);
    }
}
