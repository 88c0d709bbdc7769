using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;

namespace Mobbi.TrainSetGo;

/// <summary>Where bricks and people fit on the plates of the train and on its bricks.</summary>
static class BrickPlaces
{
    /// <summary>A place pulls bricks in from so far, as a share of the screen's height: about two fingertips.</summary>
    const float Reach = .14f;

    // By how many pegs they cover.
    static readonly BaseType[] kinds = [BaseType.One, BaseType.Two, BaseType.Three_L, BaseType.Four, BaseType.Five_L];

    public static BaseType KindOf(BrickShape shape) => kinds[shape.Wide - 1];

    /// <param name="letsStickOut">Others may reach beyond its ends, as long as half of the smaller one holds.</param>
    public static List<AttachPointVariation> AddPlaces(this SceneObject thing, BrickShape shape, bool letsStickOut)
    {
        var pegs = shape.Pegs;
        return pegs.Count == 0 ? [] : [.. kinds.Select((kind, index) =>
        {
            int wide = index + 1, held = letsStickOut ? (Math.Min(wide, pegs.Count) + 1) / 2 : wide;
            var firstPegs = Enumerable.Range(held - wide, pegs.Count + wide - 2 * held + 1);
            return new AttachPointVariation
            {
                BaseTypeID = kind, Name = kind.ToString(),
                BuildAttachPoints = [.. firstPegs.Select(first => Place(pegs[0] + (first + (wide - 1) / 2f) * Grid.Pitch))],
            };
        })];

        BuildAttachPoint Place(float x) =>
            thing.Child("Place", new(x, shape.High, 0)).With<BuildAttachPoint_MKTR>(place => place.snapDistance = Reach);
    }

    public static void KeepForemost(this AttachPointVariation places) => places.BuildAttachPoints = places.BuildAttachPoints[^1..];

    /// <summary>Whoever sits there looks at the child.</summary>
    public static TrainTottleAttachPoint_TSG AddSeat(this BuildComponentProp piece, Vector3 at, bool isInside = false) =>
        piece.Object.Child("Seat", at, new(0, 180, 0)).With<TrainTottleAttachPoint_TSG>(seat =>
        {
            seat.shouldTriggerSit = true;
            seat.buildComponentProp = piece;
            seat.snapDistance = Reach;
            seat.isInside = isInside;
        });
}
