namespace Mobbi.OnTheRoad;

/// <summary>Builder for the roadside stop at a pond, with a canoe, water lilies and a duck.</summary>
sealed class PondStop(Scene scene, RoadStopParts parts, RoadSplatter splatter)
{
    // X coordinate of the pond's centre.
    const float PondX = 2.2f;

    const float PondZ = 4.25f;
    const float PondHalfWidth = 2.9f;
    const float PondHalfDepth = 1.65f;

    /// <summary>Adds the pond to the roadside station as one of its stops, and returns the stop.</summary>
    public RoadStop Build()
    {
        var stop = parts.AddStop("Pond");
        AddWater(stop);
        AddWaterLilies(stop);
        stop.canoe = AddCanoe(stop);
        AddDuck(stop);
        stop.loo = parts.AddLoo(stop);
        return stop;
    }

    /// <summary>Adds the pond's water and shore. Tapping the water makes a splash.</summary>
    void AddWater(RoadStop stop)
    {
        var waterColour = new Colour(0x45B8D8);
        var water = stop.Object.AddChild("Water", new(PondX, .03f, PondZ));
        water.AddModel("Shore", BackdropParts.CreateModel(static mesh => AddPondDisc(mesh, new(0xF2DDA8), scale: 1.09f, y: .02f)));
        water.AddModel("Surface", BackdropParts.CreateModel(mesh => AddPondDisc(mesh, waterColour, scale: 1, y: .05f)));
        water.Add<SwipeSurface>();
        water.Add<ParticleFloor>().pattern = Pattern.Water(waterColour);
        water.WithBoxCollider(new(2 * PondHalfWidth, .1f, 2 * PondHalfDepth), isTrigger: true);
        water.AddTapInput().OnTouchOrLenientTap += (pointer, _, type) =>
        {
            if (type == MobbiTouchInputType.Tap && pointer is not null) splatter.SpawnSplatter(pointer.WorldPosition);
        };
    }

    /// <summary>Adds a disc with the pond's slightly wavy outline to a mesh.</summary>
    static void AddPondDisc(MeshBuilder mesh, Colour colour, float scale, float y)
    {
        const int CornerCount = 36;
        var radii = new Vector2(PondHalfWidth, PondHalfDepth);
        var corners = Angle.Directions(CornerCount).Select((direction, i) =>
        {
            float wave = MathF.Sin(3 * i * MathF.Tau / CornerCount);
            return direction * radii * scale * (1 + .05f * wave);
        });
        mesh.Paint = colour.WithGloss(.7f);
        using (mesh.PushTransform(new Vector3(0, y, 0), pitch: 90))
            mesh.AddExtruded(Outline.SmoothClosed([.. corners]), thickness: .03f, edgeRadius: .01f);
    }

    void AddWaterLilies(RoadStop stop)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = PondX + 2.5f * MathF.Cos(i * 1.4f);
            float z = PondZ + .2f + 1.1f * MathF.Sin(i * 1.4f);
            scene.Add(Toy.Lily(), new(x, .08f, z), yaw: i * 70, scale: .5f, stop.Transform).AddTapResponse(SFX.default_bubble_pop);
        }
    }

    RoadCanoe AddCanoe(RoadStop stop)
    {
        var sceneObject = stop.Object.AddChild("Canoe", new(PondX - .6f, .1f, PondZ - .3f));
        var toy = scene.Add(Toy.Canoe(Palette.Poppy, Palette.Milk), new(0, -.04f, 0), yaw: 90, scale: .68f, sceneObject.Transform);
        toy.Require<Animator>().Controller = RoadAnimators.Canoe;
        sceneObject.Add<PhysicsBody>().IsDynamic = false;
        return sceneObject.Add<RoadCanoe>(canoe =>
        {
            canoe.animator = toy.Require<Animator>();
            canoe.seats = toy.AddAttachPoints();
            canoe.minCorner = new(PondX - 1.4f, 0, PondZ - .7f);
            canoe.maxCorner = new(PondX + 1.4f, 0, PondZ + .8f);
        });
    }

    void AddDuck(RoadStop stop)
    {
        var duck = stop.Object.AddChild("Duck", new(PondX + 1.9f, .1f, PondZ + .5f));
        duck.Add<RoadObstacle>(obstacle =>
        {
            obstacle.causesSpin = true;
            obstacle.touchCollision = true;
            obstacle.touch = duck.AddTapInput();
            obstacle.anim = scene.Add(Toy.Animal("duck"), new(0, -.12f, 0), yaw: 215, scale: 1.2f, duck.Transform).Require<Animator>();
            obstacle.anim.Controller = RoadAnimators.RoadsideAnimal;
        });
        foreach (var collider in duck.GetAllInChildren<Collider>()) collider.IsTrigger = true;
    }
}
