namespace Mobbi.OnTheRoad;

/// <summary>3D models for the roadside stops, such as the snack bar, and for the obstacles on the road.</summary>
static class TripToys
{
    /// <summary>Height at which the strips of the banana skin meet, in toy units.</summary>
    const float PeelHeight = .5f;

    /// <summary>Makes an object respond to taps, but not to drags or long presses.</summary>
    public static MobbiTouchInput AddTapInput(this SceneObject sceneObject) => sceneObject.Add<MobbiTouchInput>(static touch =>
    {
        touch.isLongPressable = false;
        touch.isDraggable = false;
    });

    /// <summary>Creates the 3D model of a snack bar counter with a striped awning.</summary>
    public static Toy CreateSnackBar(Colour stripe) => new()
    {
        Name = "Snack bar",
        CollisionShapes = [CollisionShape.Box(new(5, 2, 1.2f), new(0, 1, 0)), CollisionShape.Box(new(5.4f, .8f, 1.6f), new(0, 4.65f, .2f))],
        Model = Model.Create(mesh =>
        {
            AddCounter(mesh, stripe);
            mesh.Paint = Palette.Milk;
            foreach (float x in (float[])[-2.3f, 2.3f]) mesh.AddTube(radius: .11f, segments: 8, new(x, 0, .3f), new(x, 4.45f, .3f));
            AddAwning(mesh, stripe);
        }),
    };

    /// <summary>3D model of a banana skin lying on the road.</summary>
    public static Toy BananaSkin { get; } = new()
    {
        Name = "Banana skin",
        Controller = RoadAnimators.BananaSkin,
        CollisionShapes = [],
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Honey.WithGloss(.5f);
            foreach (var direction in Angle.Directions(4, startAngle: 20)) AddPeelStrip(mesh, direction);
            // Stalk of the banana skin.
            mesh.AddTube(radius: .13f, segments: 8, new(0, PeelHeight, 0), new(.08f, 1, 0));
            mesh.Paint = Palette.Cocoa;
            mesh.AddSphere(new(.09f, 1.02f, 0), radius: .13f, detail: 4);
        }),
    };

    /// <summary>Creates the 3D model of a puddle.</summary>
    /// <param name="variant">Shape of the puddle, from 0 to 2.</param>
    public static Toy CreatePuddle(int variant) => new()
    {
        Name = "Puddle",
        CollisionShapes = [],
        Role = RenderRole.Backdrop,
        Model = Model.Create(mesh =>
        {
            AddPuddleLayer(mesh, variant, new(0x56708C), scale: 1.1f, y: .03f);
            AddPuddleLayer(mesh, variant, new(0x7FB6D6), scale: 1, y: .05f);
        }),
    };

    /// <summary>3D model of a plinth for a traveller posing for a photo.</summary>
    public static Toy Plinth { get; } = new()
    {
        Name = "Plinth",
        Model = Model.Create(static mesh =>
        {
            mesh.Paint = Palette.Milk.Mix(Palette.Straw, .5f);
            mesh.AddRevolved(segments: 28, edgeRadius: .08f, new(0, 0), new(1.25f, 0), new(1.15f, .42f), new(0, .45f));
            mesh.Paint = Palette.Honey;
            using (mesh.PushTransform(0, .44f, 0))
                mesh.AddRevolved(segments: 24, edgeRadius: .02f, new(0, 0), new(.8f, 0), new(.78f, .05f), new(0, .06f));
        }),
    };

    static void AddCounter(MeshBuilder mesh, Colour stripe)
    {
        mesh.Paint = Palette.Milk;
        mesh.AddStandingBox(new(4.8f, 1.7f, 1), edgeRadius: .12f);
        mesh.Paint = stripe;
        for (int i = -2; i <= 2; i++)
        {
            using (mesh.PushTransform(i * .95f, .15f, -.5f)) mesh.AddStandingBox(new(.48f, 1.4f, .08f), edgeRadius: .03f, steps: 1);
        }
        // Worktop of the counter.
        mesh.Paint = Palette.Straw;
        using (mesh.PushTransform(0, 1.68f, -.1f)) mesh.AddStandingBox(new(5.2f, .22f, 1.5f), edgeRadius: .1f);
    }

    /// <summary>Adds a striped awning with rounded ends to a mesh.</summary>
    static void AddAwning(MeshBuilder mesh, Colour stripe)
    {
        const int StripeCount = 9;
        const float StripeWidth = .62f;
        using var slope = mesh.PushTransform(new Vector3(0, 4.4f, .9f), pitch: -16);
        for (int i = 0; i < StripeCount; i++)
        {
            float x = (i - StripeCount / 2) * StripeWidth;
            mesh.Paint = i % 2 == 0 ? stripe : Palette.Milk;
            using (mesh.PushTransform(x, 0, -.6f)) mesh.AddStandingBox(new(StripeWidth, .18f, 2.6f), edgeRadius: .08f, steps: 1);
            using (mesh.PushTransform(new Vector3(x, .02f, -1.86f), pitch: 90))
                mesh.AddExtruded(Outline.Circle(default, radius: StripeWidth / 2, segments: 14), thickness: .12f, edgeRadius: .04f);
        }
    }

    static void AddPeelStrip(MeshBuilder mesh, Vector2 direction)
    {
        mesh.AddTube(8, static progress => .3f * (1 - progress * .75f), new(0, PeelHeight, 0),
            GetPoint(distance: .45f, PeelHeight), GetPoint(distance: .95f, height: .14f), GetPoint(distance: 1.35f, height: .08f));

        Vector3 GetPoint(float distance, float height) => new(direction.X * distance, height, direction.Y * distance);
    }

    static void AddPuddleLayer(MeshBuilder mesh, int variant, Colour colour, float scale, float y)
    {
        const int CornerCount = 30;
        var radii = new Vector2(1.6f, .8f);
        var corners = Angle.Directions(CornerCount).Select((direction, i) =>
        {
            float wave = MathF.Sin((2 + variant) * i * MathF.Tau / CornerCount + variant);
            return direction * radii * scale * (1 + .13f * wave);
        });
        mesh.Paint = colour.WithGloss(.9f);
        using (mesh.PushTransform(new Vector3(0, y, 0), pitch: 90))
            mesh.AddExtruded(Outline.SmoothClosed([.. corners]), thickness: .04f, edgeRadius: .01f);
    }
}
