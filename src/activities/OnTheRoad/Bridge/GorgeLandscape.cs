using static Mobbi.OnTheRoad.BridgeScene;

namespace Mobbi.OnTheRoad;

/// <summary>Builder for the gorge, with a river at the bottom, a road on both sides, and burrows and fossils in the rock.</summary>
sealed class GorgeLandscape(SubScene scene, BB_SceneController game)
{
    /// <summary>Adds the gorge and the road to the scene.</summary>
    public void Build()
    {
        AddRiver();
        AddBanks();
        AddRoadOverBridge();
        AddRockDetails();
        AddTrafficCones();
    }

    void AddRiver()
    {
        scene.Add(new FloorPanel(Pattern.Cobbles(new(0x4BA6AC), new(0x5CB6B8))) { Width = 30, FrontZ = -9, BackZ = 12 });
        var river = scene.Add("River", new(0, .32f, 0)).Add<ModelRenderer>();
        river.Model = BackdropParts.CreateModel(DrawWater);
        river.Role = RenderRole.Water;
        river.Colour = new(0x22BCC0);
        river.Opacity = .8f;
        scene.Add(Toy.Waterfall(), new(0, 0, 10), scale: 1.5f);
    }

    // Adds the water of the river to the mesh. It only covers the visible parts, because it is expensive to render.
    static void DrawWater(MeshBuilder mesh)
    {
        using (mesh.PushTransform(0, 0, 4)) mesh.AddBoxTop(2 * HalfGap, depth: 13, edgeRadius: .01f);
        using (mesh.PushTransform(0, 0, -3.6f)) mesh.AddBoxTop(width: 26, depth: 2.6f, edgeRadius: .01f);
    }

    void AddBanks()
    {
        AddBank(-BankEndX, -HalfGap);
        AddBank(HalfGap, BankEndX);
        scene.Add(Skyline.Mountains(new(0xA9B4C8), new(0xC6D2E0)) with { Width = 70 }, new(0, RoadHeight - .4f, 16));
    }

    /// <summary>Adds the ground and the road on one side of the gap, between two x coordinates.</summary>
    void AddBank(float minX, float maxX)
    {
        var bank = scene.Add("Bank", default);
        bank.AddModel("Rock", Gorge.CreateBank(minX, maxX, RoadHeight, Depth));
        bank.AddModel("Road", Gorge.CreateRoad(minX, maxX, Depth), new(0, SurfaceHeight, 0));
        bank.WithBoxCollider(new(maxX - minX, RoadHeight + 2, Depth), new((minX + maxX) / 2, RoadHeight / 2 - 1, 0));
    }

    void AddRoadOverBridge()
    {
        const float Overlap = .05f;
        game.roadFill = scene.Add("Road over the bridge", new(0, SurfaceHeight, 0));
        game.roadFill.AddModel("Road", Gorge.CreateRoad(-HalfGap - Overlap, HalfGap + Overlap, Depth));
    }

    /// <summary>Adds fossils, and animals in their burrows, to the rock of the banks. Loose bricks fall past them into the river.</summary>
    void AddRockDetails()
    {
        const float RockFaceZ = -Depth / 2 - .45f;
        AddBurrow(Toy.Animal("rabbit"), -6.9f, 1.1f, VO.or_rabbit_bounce, scale: .85f);
        AddBurrow(Toy.Animal("mole"), 5.5f, .9f, voice: "vo_mole", scale: .9f);
        AddFossil(Gorge.Ammonite, -4.6f, 2.7f, SFX.default_spring_01, roll: 15);
        AddFossil(Toy.Bone(), 5.2f, 2.9f, SFX.default_spring_02, roll: 32);

        void AddBurrow(Toy animal, float x, float y, string voice, float scale)
        {
            scene.Add("Burrow", new(x, y, RockFaceZ)).AddModel("Hole", Gorge.Burrow);
            scene.Add(animal, new(x, y, RockFaceZ - .25f), yaw: 180, scale).MakeCollidersTriggers().AddTapResponse(voice);
        }

        void AddFossil(Toy fossil, float x, float y, string sound, float roll)
        {
            var embedded = scene.Add(fossil, new(x, y, RockFaceZ)).MakeCollidersTriggers().AddTapResponse(sound);
            embedded.Transform.LocalEulerAngles = new(0, 0, roll);
        }
    }

    /// <summary>Adds two traffic cones on each side of the gap.</summary>
    void AddTrafficCones()
    {
        const float Distance = .5f;
        game.trafficCone = scene.Add("Cones");
        AddCone(-HalfGap - Distance, -1.5f);
        AddCone(-HalfGap - Distance, -.5f);
        AddCone(HalfGap + Distance, -1.2f);
        AddCone(HalfGap + Distance, 1.1f);

        void AddCone(float x, float z)
        {
            var place = scene.Add("Cone", new(x, SurfaceHeight, z), parent: game.trafficCone.Transform).Transform;
            scene.Add(Toy.TrafficCone(), parent: place).AddTapResponse(sound: "sfx_pop");
        }
    }
}
