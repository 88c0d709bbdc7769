using System.Diagnostics.CodeAnalysis;

namespace Mobbi.TrainSetGo;

// Where people can sit, and what becomes of them when bricks come and go around them.
public partial class BrickBuildingController_MKTR
{
    // Whoever climbed higher would be behind the shelf of bricks or above the picture, where no finger can fetch them down.
    const float HighestSeat = 6;

    bool hasChanged, isSomebodyCovered;

    /// <summary>Somebody's seat has been knocked off on the way, and the train has no other.</summary>
    public event Action<TSG_Tottle>? OnTottleStranded;

    public List<TrainTottleAttachPoint_TSG> GetTottleAttachPoints() =>
        [.. BuiltBricks.SelectMany(static brick => brick.TottleAttachPoints),
            .. basePlates.OfType<BasePlate_MKTR>().SelectMany(static plate => plate.TottleAttachPoints)];

    public List<TSG_Tottle> GetTottlesOnTrain() => [.. GetTottleAttachPoints().Select(static seat => seat.Attached).OfType<TSG_Tottle>()];

    /// <summary>The foremost seat that somebody can have.</summary>
    public bool GetFrontTottleAttachPoint(TSG_Tottle tottle, [NotNullWhen(true)] out TrainTottleAttachPoint_TSG? seat)
    {
        seat = SeatsFor(tottle).MaxBy(static seat => seat.Transform.Position.X);
        return seat is not null;
    }

    protected override void OnLateUpdate()
    {
        if (hasChanged) FindCoveredSeats();
        // A brick that is still in a hand may only be passing by.
        if (isSomebodyCovered && !AnchoredBricks.Exists(static piece => piece.IsDragging)) MoveCoveredRiders();
    }

    IEnumerable<TrainTottleAttachPoint_TSG> SeatsFor(TSG_Tottle tottle) =>
        GetTottleAttachPoints().Where(seat => seat.CanAttach(tottle) && seat.Transform.Position.Y < HighestSeat);

    void FindCoveredSeats()
    {
        hasChanged = isSomebodyCovered = false;
        foreach (var seat in GetTottleAttachPoints())
        {
            seat.FindOverlappingBricks(BuiltBricks);
            isSomebodyCovered |= seat is { IsBlocked: true, Attached: not null };
        }
    }

    // A cab or a coach can be put over those who sit there already. Its seats are theirs from then on.
    void MoveCoveredRiders()
    {
        isSomebodyCovered = false;
        foreach (var covered in GetTottleAttachPoints())
        {
            if (covered is not { IsBlocked: true, Attached: TSG_Tottle rider }) continue;
            var nearest = SeatsFor(rider).MinBy(seat => Vector3.Distance(seat.Transform.Position, covered.Transform.Position));
            rider.Detach();
            if (!rider.IsDragging && nearest?.Attach(rider) != true) rider.FallOutOfTrainPart();
        }
    }

    // Nobody is thrown away with a brick.
    void Reseat(TSG_Tottle rider)
    {
        if (GetFrontTottleAttachPoint(rider, out var seat)) seat.Attach(rider);
        else OnTottleStranded?.Invoke(rider);
    }
}
