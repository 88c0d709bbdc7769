using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Keeps track of the weights and the vegetable on the scale, and notifies the scale of changes.</summary>
public sealed class WATW_BrickBuildController : BrickBuildingController
{
    public WATW_Scale scale = null!;

    static WATW_SceneController? Controller => WATW_SceneController.Instance;

    public override void AddAnchoredBrick(BuildComponent piece)
    {
        bool isNew = !IsAnchored(piece);
        base.AddAnchoredBrick(piece);
        if (!isNew || piece.Get<WATW_KiroBrick>() is not { } brick) return;
        scale.WobbleScale(brick);
        Controller?.HandleOnBrickAttachedToScale();
    }

    public override void RemoveAnchoredBrick(BuildComponent piece)
    {
        bool wasThere = IsAnchored(piece);
        base.RemoveAnchoredBrick(piece);
        if (wasThere && piece.Get<WATW_KiroBrick>() is { } brick) scale.WobbleScale(brick);
    }

    /// <summary>Always returns false. The weights form a single stack that moves as a whole, so no collision check is needed.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point) => false;

    /// <summary>Registers a new weight or vegetable, so that it can be placed on the scale.</summary>
    public void Take(WATW_KiroBrick brick) => brick.Require<BuildComponent>().SetData(this);

    /// <summary>Returns the first free attach point for a weight on the scale, or null.</summary>
    public BuildAttachPoint? GetNextTapAttachpointAnchored(WATW_KiroBrick brick)
    {
        var kind = brick.Require<BuildComponent>().baseTypeID;
        var variations = AnchoredBricks.SelectMany(static component => component.attachPointVariations);
        return variations.Where(variation => variation.BaseTypeID == kind).SelectMany(static variation => variation.BuildAttachPoints)
            .FirstOrDefault(place => place.CanAttach(brick));
    }

    /// <summary>Vacuums up the vegetable and all weights, including loose ones.</summary>
    public void Clear()
    {
        RunCoroutine(ClearBricksCoroutine([.. AnchoredBricks.Where(static component => component is not BasePlate)]));
        RunCoroutine(ClearBricksCoroutine(GetAvailableBricks(LooseBricks)));
    }
}
