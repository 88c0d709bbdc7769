namespace Mobbi.UnderTheSea;

/// <summary>3D models of the flowers and pots for the pattern game, and the glow texture for its slots.</summary>
static class ShopModels
{
    /// <summary>3D model of a flower with a face. Its large petals make the colour easy to recognise.</summary>
    public static Model Flower => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = Paint.Tinted.WithGloss(.6f);
        mesh.AddRevolved(segments: 14, edgeRadius: .04f, new(0, 0), new(.2f, 0), new(.2f, .12f), new(.11f, .2f),
            new(.13f, .4f), new(0, .4f));
        using var blossom = mesh.PushTransform(new Vector3(0, .45f, -.04f), pitch: -28);
        AddPetals(mesh);
        AddFlowerFace(mesh);
    });

    /// <summary>3D model of a flower pot. The origin is at the centre of the rim.</summary>
    public static Model Pot => field ??= Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0x7858B0).WithGloss(.5f);
        mesh.AddRevolved(segments: 18, edgeRadius: .03f,
            new(0, -.3f), new(.3f, -.3f), new(.38f, -.08f), new(.44f, -.08f), new(.44f, .05f), new(.3f, .05f), new(.28f, -.03f));
        mesh.Paint = new Colour(0x38285C);
        mesh.AddRevolved(segments: 14, edgeRadius: 0, new(.3f, -.02f), new(0, -.02f));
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
}
