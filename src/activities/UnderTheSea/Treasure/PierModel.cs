namespace Mobbi.UnderTheSea;

/// <summary>3D model of the submarine's pier. The origin is at the right end of the deck.</summary>
static class PierModel
{
    static readonly Colour wood = new(0xB8784A);

    public static Model Model => field ??= Model.Create(static mesh =>
    {
        const int PlankCount = 22;
        const float PlankSpacing = .6f;
        const int PostInterval = 6;
        for (int i = 0; i < PlankCount; i++)
        {
            using var plank = mesh.PushTransform(-.3f - i * PlankSpacing, 0, 0);
            mesh.SetPaint(wood.Mix(Palette.Straw, i % 3 * .1f).WithGloss(.3f)).AddBox(0, -.1f, 0, new(.56f, .2f, 2.2f), edgeRadius: .05f);
            bool hasPosts = i % PostInterval == 2;
            if (hasPosts) DrawPosts(mesh);
        }
    });

    // Adds a post in front of the pier's deck and one behind it to the mesh. The rear post is higher than the deck.
    static void DrawPosts(MeshBuilder mesh)
    {
        const float SeaBed = -23;
        mesh.Paint = Palette.Cocoa.WithGloss(.2f);
        mesh.AddTube(radius: .16f, segments: 8, new(0, SeaBed, -.85f), new(0, -.3f, -.85f));
        mesh.AddTube(radius: .16f, segments: 8, new(0, SeaBed, 1.1f), new(0, .45f, 1.1f));
    }
}
