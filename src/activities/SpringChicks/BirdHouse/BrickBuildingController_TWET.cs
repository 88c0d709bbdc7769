using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>The building on the stump. It tells of each piece that joins it, and knows its highest free place.</summary>
public sealed class BrickBuildingController_TWET : BrickBuildingController
{
    public event Action<BuildComponent>? OnBrickAdded;

    public override void AddAnchoredBrick(BuildComponent piece)
    {
        base.AddAnchoredBrick(piece);
        OnBrickAdded?.Invoke(piece);
    }

    /// <summary>The place in the middle of the highest piece that has room for something; none if nothing has.</summary>
    public BuildAttachPoint? GetHighestAttachPoint(IAttachable prop, BuildComponent.BaseType baseType)
    {
        List<BuildAttachPoint> free = [];
        foreach (var piece in AnchoredBricks.OrderBy(static piece => piece.Transform.Position.Y))
        {
            var places = piece.attachPointVariations.FirstOrDefault(places => places.BaseTypeID == baseType)?.BuildAttachPoints
                .FindAll(place => place.CanAttach(prop));
            if (places is { Count: > 0 }) free = places;
        }
        return free.Count > 0 ? free[free.Count / 2] : null;
    }
}
