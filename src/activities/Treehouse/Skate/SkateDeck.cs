using static Mobbi.Treehouse.SkatingPath_TRSK;

namespace Mobbi.Treehouse;

/// <summary>Creates the decks on both sides of the half-pipe, where skaters of one colour gather.</summary>
static class SkateDeck
{
    /// <summary>Returns the sign of the x coordinates on a side of the half-pipe: -1 for left, 1 for right.</summary>
    public static int GetSign(this PathSide side) => side == PathSide.Left ? -1 : 1;

    /// <summary>Adds a deck with its flag, and the spawner that drops skaters onto it.</summary>
    public static (SortingRegion_TRSK Region, SkaterRespawner_TRSK Respawner) AddTo(SkateScene scene, PathSide side)
    {
        bool isLeft = side == PathSide.Left;
        float x = side.GetSign() * 4.4f;
        var deck = scene.Add(isLeft ? "Left deck" : "Right deck", new(x, 0, 0));
        deck.Transform.Sizing = Sizing.Toy;
        var banner = deck.AddPart("Banner", SkateModels.Banner, new(0, .9f, SkateModels.UnitsPerWorldUnit * HalfPipe.FrontZ - .12f));
        Vector3 flagPosition = new(isLeft ? -.9f : -1.3f, SkateModels.DeckHeight, SkateModels.UnitsPerWorldUnit * HalfPipe.BackZ - .4f);
        var flag = deck.AddChild("Flag", flagPosition);
        flag.AddPart("Pole", SkateModels.Pole);
        var cloth = flag.AddPart("Cloth", SkateModels.Cloth, new(0, 6.4f, 0));
        flag.AddTouchArea(new Vector3(3.6f, 3, 1), new(1.5f, 5.2f, 0));
        flag.Add<Flag_TRSK>();
        var region = deck.Add<SortingRegion_TRSK>(region =>
        {
            region.flag = flag.Transform;
            region.flagMaterial = flag.Add<SortingMaterial_TRSK>(paint =>
                paint.materials = [cloth.Require<ModelRenderer>(), banner.Require<ModelRenderer>()]);
        });
        var spawner = scene.Add<SkaterRespawner_TRSK>(new(x, 7.5f, 0), name: "Skater spawner");
        spawner.zPlanes = isLeft ? [0, 2, 4] : [1, 3, 5];
        return (region, spawner);
    }
}
