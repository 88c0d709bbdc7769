using static Mobbi.OnTheRoad.BridgeScene;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the road's gap, where the player builds a bridge of bricks.</summary>
sealed class BridgeBricks(SubScene scene, BB_SceneController game)
{
    /// <summary>Adds the building area for the bridge.</summary>
    public void Build()
    {
        var building = scene.Add<BB_BrickBuilding>(name: "Bridge");
        game.brickBuilding = building;
        building.looseDepth = LooseDepth;
        building.catchesBricks = true;
        building.brickLimit = 26;
        building.aSource = building.Add<SoundSource>();
        building.clickAudioClip = Sound.GetClip(SFX.default_brick_click_01);
        building.unclickAudioClip = Sound.GetClip(SFX.default_brick_un_click);
        building.shakeCurve = BrickCurves.Swing;
        building.vacuumLoop = Sound.GetClip("brick_vacuum_loop");
        building.suckInClips = [Sound.GetClip("mobbi_pop"), Sound.GetClip("pop_01")];
        // The volume ends just below the road, so that a plate on two pillars counts as a filled gap.
        building.bridgeCollider = CreateGapBounds(RoadHeight - Grid.BrickHeight + .01f, RoadHeight - .01f);
        building.roadRemovalArea = CreateGapBounds(RoadHeight + .3f, RoadHeight + 4);
        building.AnchoredKiroBricks.Add(AddBasePlate());
        building.BridgeBricks.Add(AddBankObstacle(side: -1));
        building.BridgeBricks.Add(AddBankObstacle(side: 1));
    }

    /// <summary>Returns the bounds of the gap between two heights.</summary>
    static Bounds CreateGapBounds(float minY, float maxY) => new(new(-HalfGap, minY, -Depth / 2), new(HalfGap, maxY, Depth / 2));

    /// <summary>Adds the base plate at the bottom of the gap, on which the player builds.</summary>
    KiroBrick AddBasePlate()
    {
        var design = new BuildingBrick<KiroBrick>(BrickShape.Brick(GapWidth, layers: 1, RoadPegs), new(0xE9E2D4));
        var plate = scene.Add(design, new(0, FloorHeight - Grid.LayerHeight, 0), name: "Base").Require<KiroBrick>();
        plate.isBase = true;
        return plate;
    }

    /// <summary>Adds an invisible obstacle brick that keeps other bricks off a bank.</summary>
    /// <param name="side">-1 for the left bank, 1 for the right bank.</param>
    KiroBrick AddBankObstacle(float side)
    {
        const float Top = RoadHeight - .03f;
        const float Bottom = -2;
        float innerX = side * HalfGap;
        float outerX = side * BankEndX;
        return scene.Add("Gap edge").Add<KiroBrick>(bank =>
        {
            bank.isBase = true;
            bank.polygonCollider2d = bank.Add<Silhouette>(silhouette =>
                silhouette.Corners = [new(innerX, Bottom), new(outerX, Bottom), new(outerX, Top), new(innerX, Top)]);
        });
    }
}
