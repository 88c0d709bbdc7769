using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.MarketFair;

/// <summary>Knows what stands on the scale, and lets that feel it.</summary>
public sealed class WATW_BrickBuildController : BrickBuildingController
{
    public WATW_Scale scale = null!;

    static WATW_SceneController? Game => WATW_SceneController.Instance;

    public override void AddAnchoredBrick(BuildComponent piece)
    {
        bool isNew = !IsAnchored(piece);
        base.AddAnchoredBrick(piece);
        if (!isNew || piece.Get<WATW_KiroBrick>() is not { } brick) return;
        scale.WobbleScale(brick);
        Game?.HandleOnBrickAttachedToScale();
    }

    public override void RemoveAnchoredBrick(BuildComponent piece)
    {
        bool wasThere = IsAnchored(piece);
        base.RemoveAnchoredBrick(piece);
        if (wasThere && piece.Get<WATW_KiroBrick>() is { } brick) scale.WobbleScale(brick);
    }

    /// <summary>There is one stack, and whatever stands on it tips along: nothing can be in the way.</summary>
    public override bool OutlineCollidesAnchoredBricks(IAttachable item, AttachPoint point) => false;

    /// <summary>A new piece, that may be put onto the scale.</summary>
    public void Take(WATW_KiroBrick brick) => brick.Require<BuildComponent>().SetData(this);

    /// <summary>Where a weight goes by itself: the first place that takes it.</summary>
    public BuildAttachPoint? GetNextTapAttachpointAnchored(WATW_KiroBrick brick)
    {
        var kind = brick.Require<BuildComponent>().baseTypeID;
        return AnchoredBricks.SelectMany(static piece => piece.attachPointVariations).Where(places => places.BaseTypeID == kind)
            .SelectMany(static places => places.BuildAttachPoints).FirstOrDefault(place => place.CanAttach(brick));
    }

    /// <summary>The vacuum takes all but the plate.</summary>
    public void Clear()
    {
        Run(ClearBricksCoroutine([.. AnchoredBricks.Where(static piece => piece is not BasePlate)]));
        Run(ClearBricksCoroutine(GetAvailableBricks(LooseBricks)));
    }
}
