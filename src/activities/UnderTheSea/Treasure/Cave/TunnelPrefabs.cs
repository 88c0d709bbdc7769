namespace Mobbi.UnderTheSea;

/// <summary>Creates the prefabs for the tunnel: a piece for each combination of open sides, and the side cave.</summary>
sealed class TunnelPrefabs(SubScene scene, CaveObjects objects)
{
    /// <summary>Creates the prefabs and passes them to a cave generator.</summary>
    public void AddTo(CaveGenerator cave)
    {
        const Openings U = Openings.Up;
        const Openings R = Openings.Right;
        const Openings D = Openings.Down;
        const Openings L = Openings.Left;
        foreach (var open in (Openings[])[R | D, L | D, U | D, U | L, U | R, L | R, U | L | D, U | R | D, L | R | D])
            cave.pieces[open] = CreatePiece(open);
        cave.caveSegTreasure = CreateSubCave();
    }

    SceneObject CreatePiece(Openings open)
    {
        var piece = scene.MakeTemplate("Cave piece");
        var edges = TunnelRock.AddTo(piece, open);
        bool hasFloor = !open.HasFlag(Openings.Down);
        bool hasCeiling = !open.HasFlag(Openings.Up);
        bool hasFish = open is (Openings.Up | Openings.Down) or (Openings.Left | Openings.Down);
        if (hasFloor) AddFloorObjects(piece, edges, coinX: 0, coralIndex: (int)open);
        if (hasCeiling) objects.AddLanterns(piece);
        if (hasFish) piece.AddSchool(new(0, -.5f, 0), fishCount: 3);
        return piece;
    }

    /// <summary>Creates the prefab for the side cave, with a coin, gems and a school of fish.</summary>
    SceneObject CreateSubCave()
    {
        var subCave = scene.MakeTemplate("Sub-cave");
        var edges = TunnelRock.AddTo(subCave, Openings.Up, cellsWide: 3);
        AddFloorObjects(subCave, edges, coinX: 11, coralIndex: 1);
        subCave.AddSchool(new(-9, 0, 0), fishCount: 5);
        subCave.AddChild("Sight", new(-9, 0, 0)).AddTouchArea(4).Add<PointOfInterest>();
        objects.AddGems(subCave);
        return subCave;
    }

    /// <summary>Adds a coin, a coral and a kelp plant to the floor of a cave piece.</summary>
    /// <param name="edges">Outlines of the rock that can block the line of sight between the coin and the submarine.</param>
    void AddFloorObjects(SceneObject piece, Vector2[][] edges, float coinX, int coralIndex)
    {
        var coin = piece.AddChild("Coin", new(coinX, -1.2f, 0)).Add<Coin>();
        coin.caveEdge2d = edges;
        coin.trigger = coin.Object.AddTouchArea(1.4f);
        coin.animator = coin.Object.AddPrefab(CoinArt.Coin).Require<Animator>();
        coin.modelRenderer = coin.animator.Require<Renderer>();
        objects.AddCoral(piece, coralIndex);
        objects.AddKelp(piece);
    }
}
