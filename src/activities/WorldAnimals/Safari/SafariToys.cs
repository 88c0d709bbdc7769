using Toybox.Toys.Effects;

namespace Mobbi.WorldAnimals;

/// <summary>3D model of the acacia tree in the savannah, and the background texture for the photos.</summary>
static class SafariToys
{
    /// <summary>Position of the bird's perch on the acacia's lowest branch, relative to the tree.</summary>
    public static readonly Vector3 Perch = new(2.6f, 5.3f, -2.3f);

    public static readonly Texture PhotoGround = PhotoSetup.CreateBackground("""
        <linearGradient id='e' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#f07a48'/><stop offset='.8' stop-color='#ffd080'/>
        </linearGradient><rect width='512' height='340' fill='url(#e)'/><circle cx='400' cy='150' r='46' fill='#fff0a8'/>
        <path d='M0 250 V196 H70 L90 232 H150 L166 180 H250 L268 236 H350 L362 212 H440 L456 240 H512 V260Z' fill='#d8704c'/>
        <path d='M0 252 Q140 238 290 250 T512 246 V340 H0Z' fill='#c0783c'/>
        """);

    public static readonly Toy Acacia = new()
    {
        Name = "Acacia",
        CollisionShapes = [CollisionShape.Box(new(9, 1.8f, 4), new(0, 8.7f, 0)), CollisionShape.Box(new(1, 6, 1), new(0, 3, 0))],
        Model = Model.Create(static mesh =>
        {
            DrawTrunkAndBranches(mesh);
            DrawCrown(mesh);
        }),
    };

    static void DrawTrunkAndBranches(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x6E4638).WithGloss(.1f);
        mesh.AddTube(10, t => .5f - .22f * t, new(0, -.3f, 0), new(.25f, 2.4f, 0), new(-.1f, 4.4f, 0), new(-1.3f, 7.6f, 0));
        mesh.AddTube(8, t => .3f - .14f * t, new(0, 3.9f, 0), new(1.3f, 5.6f, .2f), new(2.2f, 8, 0));
        // The bird sits on this branch.
        mesh.AddTube(6, t => .16f - .06f * t, new(1.1f, 5.1f, 0), new(1.7f, 5.1f, -1), new(2.7f, 5.2f, -2.6f));
    }

    static void DrawCrown(MeshBuilder mesh)
    {
        mesh.Paint = new Colour(0x8C8A38).WithGloss(.15f);
        DrawFoliage(mesh, x: -1.7f, y: 8.1f, width: 2.9f);
        DrawFoliage(mesh, x: 2.3f, y: 8.5f, width: 2.5f);
        // The highest part of the treetop is in the sun.
        mesh.Paint = new Colour(0xC0A040).WithGloss(.15f);
        DrawFoliage(mesh, x: .3f, y: 9.2f, width: 3.2f);
    }

    static void DrawFoliage(MeshBuilder mesh, float x, float y, float width) =>
        mesh.AddSphere(new(x, y, 0), new Vector3(width, .62f, 1.7f), detail: 7);
}
