using SkiaSharp;

namespace Mobbi.FamilyCamping;

/// <summary>Models, textures and extension methods shared by the sub-scenes of the camping activity.</summary>
static class OutdoorScenery
{
    public const string RustleSound = "sfx_leaves_rustle";
    public const string StoneKnockSound = "sfx_stone_knock";
    public const string BoingSound = "sfx_boing_small";

    /// <summary>Texture of a white cloud, for exhaust, smoke and foam.</summary>
    public static readonly Texture CloudTexture = Texture.FromDrawing(width: 128, height: 128, static canvas =>
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var (x, y, radius) in new[] { (64, 64, 34), (34, 72, 24), (95, 72, 25), (48, 42, 22), (80, 44, 24), (64, 88, 22) })
            canvas.DrawCircle(x, y, radius, paint);
    });

    public static readonly Toy Birch = new()
    {
        Name = "Birch",
        CollisionShapes = [CollisionShape.Sphere(1.7f, new(0, 5.8f, 0))],
        Model = Model.Create(DrawBirch),
    };

    public static readonly Toy Reeds = new() { Name = "Reeds", Model = Model.Create(DrawReeds) };

    /// <summary>Creates the model of a crag: a section of a rock wall.</summary>
    /// <param name="strata">Colours of the rock layers, which are repeated from the bottom up.</param>
    public static Toy CreateCrag(params Colour[] strata) => new()
    {
        Name = "Crag",
        Role = RenderRole.Backdrop,
        Model = BackdropParts.CreateModel(mesh => DrawCrag(mesh, strata)),
    };

    /// <summary>Adds several instances of a model on the ground, which wobble and play a sound when the player touches them.</summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinate and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, params (float X, float Z, float Size)[] spots) =>
        scene.AddCopies(toy, sound, parent: null, 0, spots);

    /// <summary>
    /// Adds several instances of a model at a height <paramref name="y"/>, which wobble and play a sound when the player touches them.
    /// </summary>
    /// <param name="sound">Name of the sound.</param>
    /// <param name="spots">X and z coordinate and scale of each instance.</param>
    public static void AddCopies(this Scene scene, Toy toy, string sound, Transform? parent, float y,
        params (float X, float Z, float Size)[] spots)
    {
        foreach (var (x, z, size) in spots) scene.Add(toy, new(x, y, z), GetVariedYaw(x), size, parent).AddTapResponse(sound);

        // The position also determines the rotation, so that the copies do not all look the same.
        static float GetVariedYaw(float x) => x * 37 % 30;
    }

    /// <summary>
    /// Sets the size of a box collider that only detects touches, so that small fingers can hit the object more easily. The collider
    /// becomes a trigger, so that balls and other rigid bodies do not bounce off the larger box.
    /// </summary>
    public static void SetTouchBox(this BoxCollider collider, Vector3 size, Vector3 centre)
    {
        collider.Size = size;
        collider.Centre = centre;
        collider.IsTrigger = true;
    }

    public static void SetCamera(this TransitionData data, Vector3 position, Vector3 pivot)
    {
        data.cameraRef.LocalPosition = position;
        data.gyroPivotRef.LocalPosition = pivot;
    }

    /// <summary>Adds a translucent water surface to a scene.</summary>
    /// <param name="surface">Model of the surface.</param>
    /// <param name="opacity">Opacity of the water, from 0 to 1.</param>
    public static SceneObject AddWater(this Scene scene, Model surface, Colour colour, float opacity, Vector3 position = default)
    {
        var water = scene.Add("Water", position);
        var renderer = water.Add<ModelRenderer>();
        renderer.Model = surface;
        renderer.Colour = colour;
        renderer.Opacity = opacity;
        renderer.Role = RenderRole.Water;
        return water;
    }

    /// <summary>Adds shallow water just above the ground, with a shore around it.</summary>
    /// <param name="corners">Corners of the outline in x and z, anticlockwise. They are rounded.</param>
    /// <param name="shore">Colour of the shore.</param>
    /// <param name="water">Colour of the water.</param>
    public static SceneObject AddShallows(this Scene scene, Colour shore, Colour water, params Vector2[] corners)
    {
        var edge = Outline.RoundedClosed(radius: 1.4f, steps: 8, corners);
        scene.Add("Shore").AddModel("Bed", BackdropParts.CreateModel(mesh =>
        {
            mesh.AddFlatLayer(edge, margin: .28f, top: .035f, shore);
            mesh.AddFlatLayer(edge, margin: .02f, top: .045f, water.Mix(Palette.Milk, .65f));
            mesh.AddFlatLayer(edge, margin: -.22f, top: .055f, water);
        }));
        var surface = BackdropParts.CreateModel(mesh => mesh.AddFlatLayer(edge, margin: -.06f, top: .07f, Paint.Tinted));
        return scene.AddWater(surface, water, opacity: .45f);
    }

    /// <summary>Adds a flat, horizontal layer of land or water to a mesh.</summary>
    /// <param name="outline">Outline of the layer in the x-z plane.</param>
    /// <param name="margin">Distance by which the outline is expanded, in units.</param>
    /// <param name="top">Height of the layer's upper side, in units.</param>
    public static void AddFlatLayer(this MeshBuilder mesh, Outline outline, float margin, float top, Paint paint, float thickness = .02f)
    {
        const float MaxBevel = .14f;
        mesh.Paint = paint.WithGloss(.15f);
        var expandedOutline = Outline.SmoothClosed([.. outline.Points.Select(point => point.Position + point.Normal * margin)]);
        using var _ = mesh.PushTransform(new Vector3(0, top - thickness / 2, 0), pitch: 90);
        mesh.AddExtruded(expandedOutline, thickness, MathF.Min(thickness * .4f, MaxBevel));
    }

    /// <summary>Adds a horizontal sprite of a ripple to the water.</summary>
    public static SpriteRenderer AddRipple(this SceneObject parent, Vector3 position, Vector2 size) =>
        parent.AddChild("Ring", position, new(90, 0, 0)).Add<SpriteRenderer>(ring =>
        {
            ring.Texture = ParticleArt.Ring;
            ring.Size = size;
            ring.SortingOrder = 1;
        });

    /// <summary>Adds a particle effect to the scene, and returns its particle system.</summary>
    public static ParticleSystem AddParticleEffect(this Scene scene, ParticleEffect spray, Vector3 position, Transform? parent = null,
        float scale = 1) =>
        scene.Add(spray, position, scale: scale, parent: parent).Require<ParticleSystem>();

    /// <summary>Adds the particle system of the cloud that comes out of the van's exhaust when the van farts.</summary>
    public static ParticleSystem AddExhaustCloud(this Scene scene, FamilyVan van)
    {
        var cloud = scene.AddParticleEffect(ParticleEffect.Smoke, new(1, .5f, FamilyVan.Back - .6f), van.Cabin);
        cloud.Transform.LocalEulerAngles = new(-22, 180, 0);
        cloud.Model = null;
        cloud.Texture = CloudTexture;
        cloud.StartColourChoices = [Palette.Lime, Palette.Lime.Mix(Palette.Milk, .4f), Palette.Lime.Mix(Palette.Honey, .5f)];
        cloud.PlaysOnStart = false;
        cloud.Loops = false;
        cloud.Duration = .7f;
        cloud.Rate = 26;
        cloud.Shape = EmissionShape.Cone(angle: 24, radius: .1f);
        cloud.Speed = (4, 8);
        cloud.Drag = 1.6f;
        cloud.Size = (1.4f, 2.8f);
        cloud.Lifetime = (.9f, 1.3f);
        return cloud;
    }

    static void DrawBirch(MeshBuilder mesh)
    {
        DrawBirchTrunk(mesh);
        mesh.Paint = Palette.Lime.Mix(Palette.Honey, .12f).WithGloss(.25f);
        // The fourth component of each ball is its radius.
        Vector4[] leaves =
        [
            new(0, 5.6f, 0, 1.2f),
            new(-.85f, 4.7f, .1f, .8f),
            new(1, 5.3f, 0, .85f),
            new(-.6f, 6.4f, 0, .9f),
            new(.45f, 6.8f, 0, .85f),
        ];
        mesh.AddMetaballs(leaves, blendDistance: .15f, detail: 8);
    }

    static void DrawBirchTrunk(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0xEEEAE0).WithGloss(.2f);
        mesh.AddTube(9, t => .3f - .12f * t, new(0, -.2f, 0), new(.1f, 2.4f, 0), new(-.05f, 5, 0));
        mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .4f).WithGloss(.1f);
        for (int i = 0; i < 6; i++)
        {
            Vector3 markPosition = new(i % 2 * .2f - .04f, .6f + .62f * i, -.17f + .01f * i);
            mesh.AddSphere(markPosition, new Vector3(.15f, .05f, .12f), detail: 3);
        }
    }

    // Adds reeds to the mesh: five stalks that spread out, every second one with a cattail.
    static void DrawReeds(MeshBuilder mesh)
    {
        for (int i = -2; i <= 2; i++)
        {
            float height = 2.1f - .3f * Math.Abs(i);
            float x = .17f * i;
            mesh.Paint = Palette.Leaf.Mix(Palette.Lime, .4f);
            mesh.AddTube(5, t => .07f - .04f * t, new(x, -.3f, 0), new(x * 1.4f, height / 2, .05f * i), new(x * 2.4f, height, 0));
            mesh.Paint = Palette.Cocoa.WithGloss(.2f);
            bool hasCattail = i % 2 == 0;
            if (hasCattail) mesh.AddSphere(new(x * 2.2f, height - .15f, 0), new Vector3(.11f, .3f, .11f), detail: 4);
        }
    }

    // Adds a section of a rock wall in layers to the mesh. Each layer is narrower than the one below, farther back, and slightly offset and
    // rotated.
    static void DrawCrag(MeshBuilder mesh, Colour[] strata)
    {
        for (int layer = 0; layer < 8; layer++)
        {
            Vector3 position = new(layer % 3 * .25f, layer * 1.15f, layer * .42f + layer % 2 * .2f);
            mesh.Paint = strata[layer % strata.Length].WithGloss(.12f);
            using var _ = mesh.PushTransform(position, yaw: layer % 2 * 8 - 4);
            mesh.AddStandingBox(new(7.4f - .25f * layer, 1.3f, 5), edgeRadius: .5f, steps: 3);
        }
    }
}
