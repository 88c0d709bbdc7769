using static Mobbi.Cars.Props;

namespace Mobbi.Cars;

/// <summary>3D models for the dog crossing: a warning sign and zebra stripes.</summary>
static class DogCrossingModels
{
    /// <summary>3D model of a yellow warning sign with a paw print.</summary>
    public static readonly Toy PawSign = CreateProp("Paw sign", static mesh =>
    {
        const float BoardHeight = 3.3f;
        mesh.Paint = Palette.Milk;
        mesh.AddTube(radius: .09f, segments: 8, default, new(0, 3, 0));
        using (mesh.PushTransform(new Vector3(0, BoardHeight, -.1f), roll: 45))
        {
            mesh.AddBox(new(1.75f, 1.75f, .12f), edgeRadius: .06f);
            mesh.Paint = Palette.Honey;
            mesh.AddBox(0, 0, -.06f, new(1.5f, 1.5f, .1f), edgeRadius: .05f);
        }
        mesh.Paint = Palette.Night;
        using (mesh.PushTransform(0, BoardHeight, -.22f)) DrawPaw(mesh, size: .5f);
    });

    /// <summary>3D model of the dog crossing's zebra stripes, in world units.</summary>
    public static readonly Model Stripes = BackdropParts.CreateModel(static mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.15f);
        for (int i = -2; i <= 2; i++)
            using (mesh.PushTransform(0, 0, i * .62f)) mesh.AddBox(new(1.5f, .02f, .34f), edgeRadius: .01f, steps: 1);
    });

    static void DrawPaw(MeshBuilder mesh, float size)
    {
        mesh.AddSphere(new Vector3(0, -.3f, 0) * size, new Vector3(.55f, .45f, .12f) * size);
        for (int toe = 0; toe < 4; toe++)
        {
            float x = (toe - 1.5f) * .42f;
            mesh.AddSphere(new Vector3(x, .42f - .35f * x * x, 0) * size, new Vector3(.19f, .26f, .12f) * size);
        }
    }
}
