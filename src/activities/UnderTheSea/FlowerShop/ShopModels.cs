namespace Mobbi.UnderTheSea;

/// <summary>Models of the flower shop and of the objects in the pattern game.</summary>
static class ShopModels
{
    static readonly Colour shell = new(0xFF9DB0);
    static readonly Colour pearl = new(0xFFE6DC);

    /// <summary>Model of a flower with a face. Its petals are large, so that its colour is easy to recognise.</summary>
    public static Model Flower => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        mesh.AddRevolved(segments: 14, edgeRadius: .04f, new(0, 0), new(.2f, 0), new(.2f, .12f), new(.11f, .2f),
            new(.13f, .4f), new(0, .4f));
        using var blossom = mesh.PushTransform(new Vector3(0, .45f, -.04f), pitch: -28);
        AddPetals(mesh);
        AddFlowerFace(mesh);
    });

    /// <summary>Model of a flower pot. Its origin is in the centre of the rim.</summary>
    public static Model Pot => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0x7858B0).WithGloss(.5f);
        mesh.AddRevolved(segments: 18, edgeRadius: .03f,
            new(0, -.3f), new(.3f, -.3f), new(.38f, -.08f), new(.44f, -.08f), new(.44f, .05f), new(.3f, .05f), new(.28f, -.03f));
        mesh.Paint = new Colour(0x38285C);
        mesh.AddRevolved(segments: 14, edgeRadius: 0, new(.3f, -.02f), new(0, -.02f));
    });

    /// <summary>Model of a shop in a shell. Its origin is in the doorway, one unit above the sea floor.</summary>
    public static Model Shop => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = shell.WithGloss(.6f);
        mesh.AddSphere(new(0, -.1f, 1.55f), new Vector3(1.95f, 1.5f, 1.6f), detail: 10);
        AddSpire(mesh);
        AddDoorway(mesh);
        AddAwning(mesh);
    });

    public static Texture Glow => field ??= SeaSceneExtensions.CreateTexture(width: 64, height: 64, """
        <radialGradient id='g'><stop offset='.55' stop-color='#ffffff'/><stop offset='1' stop-color='#fff6a0' stop-opacity='0'/>
        </radialGradient><circle cx='32' cy='32' r='32' fill='url(#g)'/>
        """);

    // Adds two rings of petals. The petals of the inner ring are smaller and more upright.
    static void AddPetals(MeshBuilder mesh)
    {
        AddPetalRing(mesh, y: 0, firstAngle: 0, pitch: 72, length: .28f, new(.16f, .21f, .09f), detail: 4);
        AddPetalRing(mesh, y: .05f, firstAngle: 22.5f, pitch: 48, length: .2f, new(.13f, .18f, .07f), detail: 3);
    }

    static void AddPetalRing(MeshBuilder mesh, float y, float firstAngle, float pitch, float length, Vector3 size, int detail)
    {
        const int PetalCount = 8;
        const float PetalAngle = 45;
        for (int i = 0; i < PetalCount; i++)
        {
            using var _ = mesh.PushTransform(new Vector3(0, y, 0), yaw: i * PetalAngle + firstAngle, pitch: pitch);
            mesh.AddSphere(new(0, length, 0), size, detail);
        }
    }

    static void AddFlowerFace(MeshBuilder mesh)
    {
        const float EyeX = .085f;
        mesh.Paint = new Colour(0xFFF0C8).WithGloss(.5f);
        mesh.AddSphere(new(0, .13f, 0), new Vector3(.23f, .15f, .23f), detail: 5);
        mesh.Paint = new Colour(0x40284C).WithGloss(1);
        foreach (float side in (float[])[-1, 1]) mesh.AddSphere(new(side * EyeX, .255f, .05f), new Vector3(.036f, .03f, .05f), detail: 3);
        // The smile.
        mesh.AddTube(radius: .014f, segments: 5, new(-EyeX, .258f, -.045f), new(0, .255f, -.1f), new(EyeX, .258f, -.045f));
    }

    // Adds the spire of the shell: whorls that become smaller towards the tip, each with a ring of knobs.
    static void AddSpire(MeshBuilder mesh)
    {
        using var leaning = mesh.PushTransform(new Vector3(-.5f, .3f, 1.7f), roll: 52);
        for (int i = 0; i < 4; i++) AddWhorl(mesh, i);
        mesh.AddSphere(new(0, 2.75f, 0), new Vector3(.2f, .4f, .2f), detail: 4);
    }

    static void AddWhorl(MeshBuilder mesh, int index)
    {
        float radius = 1.45f - .33f * index;
        float height = .75f + .62f * index - .04f * index * index;
        mesh.Paint = shell.Mix(pearl, index % 2 == 0 ? .55f : 0).WithGloss(.6f);
        mesh.AddSphere(new(0, height, 0), new Vector3(radius, .55f - .05f * index, radius), detail: 7);
        AddPearls(mesh, index, radius, height);
    }

    static void AddPearls(MeshBuilder mesh, int whorlIndex, float radius, float height)
    {
        mesh.Paint = pearl.WithGloss(.8f);
        foreach (var direction in Angle.Directions(9 - whorlIndex, 20 * whorlIndex))
        {
            Vector3 position = new(direction.X * radius * .95f, height + .12f, direction.Y * radius * .95f);
            mesh.AddSphere(position, .2f - .035f * whorlIndex, detail: 3);
        }
    }

    static void AddDoorway(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x5A1C48);
        mesh.AddSphere(new(0, -.2f, .08f), new Vector3(.85f, .95f, .24f), detail: 8);
        mesh.Paint = pearl.WithGloss(.9f);
        var frame = Angle.DirectionsBetween(-60, 240, steps: 14)
            .Select(static direction => new Vector3(direction.X * .92f, direction.Y * 1.02f - .2f, .02f));
        mesh.AddTube(radius: .15f, segments: 8, [.. frame]);
    }

    // Adds a striped awning above the doorway of the flower shop.
    static void AddAwning(MeshBuilder mesh)
    {
        for (int i = -3; i <= 3; i++)
        {
            mesh.Paint = (i % 2 == 0 ? Palette.Lagoon : Palette.Milk).WithGloss(.3f);
            using (mesh.PushTransform(new Vector3(i * .34f, 1.12f - .02f * i * i, .12f), pitch: -32))
                mesh.AddSphere(default, new Vector3(.2f, .09f, .58f), detail: 4);
        }
    }
}
