namespace Mobbi.OnTheRoad;

/// <summary>3D models of the camp's fireplace and bed, and the texture of the moon above them.</summary>
static class CampToys
{
    /// <summary>3D model of a campfire with stones, logs and a bar for the pot.</summary>
    public static Toy Fireplace { get; } = new()
    {
        Name = "Fireplace",
        // The collider ends below the flames, because the car behind them must receive touches.
        CollisionShapes = [CollisionShape.Box(new(2.6f, 1.3f, 2.2f), new(0, .65f, 0))],
        Model = Model.Create(static mesh =>
        {
            AddStoneCircle(mesh);
            AddLogs(mesh);
            AddPotStand(mesh);
        }),
    };

    /// <summary>3D model of a double airbed, with the pillows on the left.</summary>
    public static Toy Bed { get; } = new()
    {
        Name = "Bed",
        CollisionShapes = [CollisionShape.Box(new(5.6f, 1, 4), new(0, .5f, 0))],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Sky.Mix(Palette.Ocean, .4f);
            mesh.AddStandingBox(new(5.6f, .55f, 4), edgeRadius: .26f, steps: 3);
            AddBedding(mesh, -.97f, Palette.Poppy, Palette.Honey);
            AddBedding(mesh, .97f, Palette.Leaf, Palette.Lime);
        }),
    };

    /// <summary>Texture of a sleeping moon with a halo.</summary>
    public static Texture FullMoon { get; } = Texture.FromSvg("""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128" fill="none" stroke="#b98a5c" stroke-width="2.6" stroke-linecap="round">
        <radialGradient id="halo"><stop offset=".55" stop-color="#ffe9b0" stop-opacity=".55"/><stop offset="1" stop-color="#ffe9b0" stop-opacity="0"/></radialGradient>
        <circle cx="64" cy="64" r="63" fill="url(#halo)" stroke="none"/><circle cx="64" cy="64" r="38" fill="#fff0c4" stroke="none"/>
        <g fill="#f3dca4" stroke="none"><circle cx="44" cy="48" r="7"/><circle cx="83" cy="43" r="4.500"/><circle cx="86" cy="82" r="8"/><circle cx="55" cy="90" r="4"/></g>
        <g fill="#f7a99a" stroke="none"><circle cx="47" cy="71" r="4.500"/><circle cx="81" cy="71" r="4.500"/></g>
        <path d="M48 62q5 5 10 0M70 62q5 5 10 0M59 73q5 5 10 0"/></svg>
        """, width: 512, height: 512);

    static void AddStoneCircle(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x8C8498);
        foreach (var direction in Angle.Directions(10))
            mesh.AddSphere(new(direction.X * 1.3f, .2f, direction.Y * 1.05f), new Vector3(.42f, .34f, .36f), detail: 5);
    }

    static void AddLogs(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa.Mix(Palette.Carrot, .25f);
        foreach (float angle in (float[])[15, 75, 135])
        {
            using (mesh.PushTransform(new Vector3(0, .3f, 0), yaw: angle))
                mesh.AddTube(radius: .2f, segments: 9, new(-.95f, 0, 0), new(.95f, .16f, 0));
        }
    }

    /// <summary>Adds the fireplace's pot stand to a mesh: two posts, and a bar with a hook for the pot.</summary>
    static void AddPotStand(MeshBuilder mesh)
    {
        mesh.Paint = Palette.Cocoa;
        foreach (float x in (float[])[-1.55f, 1.55f]) mesh.AddTube(radius: .1f, segments: 7, new(x, 0, 0), new(x, 2.75f, 0));
        mesh.AddTube(radius: .09f, segments: 7, new(-1.75f, 2.6f, 0), new(1.75f, 2.6f, 0));
        mesh.SetPaint(Palette.Night).AddTube(radius: .06f, segments: 7, new(0, 2.6f, 0), new(0, 2.25f, -.1f));
    }

    /// <summary>Adds a pillow, and a blanket with three patches, to the mesh of the airbed.</summary>
    static void AddBedding(MeshBuilder mesh, float z, Colour blanketColour, Colour patchColour)
    {
        mesh.Paint = Palette.Milk;
        using (mesh.PushTransform(new Vector3(-2, .62f, z), roll: -8)) mesh.AddBox(new(1.1f, .34f, 1.5f), edgeRadius: .16f, steps: 3);
        mesh.Paint = blanketColour;
        using (mesh.PushTransform(.9f, .42f, z)) mesh.AddStandingBox(new(3.5f, .54f, 1.86f), edgeRadius: .13f, steps: 2);
        mesh.Paint = patchColour;
        for (int i = 0; i < 3; i++)
        {
            using (mesh.PushTransform(i * 1.1f - .1f, .96f, z)) mesh.AddBox(new(.5f, .05f, .9f), edgeRadius: .02f, steps: 1);
        }
    }
}
