namespace Mobbi.SchoolDays;

/// <summary>3D models of the classroom cupboard, its door and its drawer.</summary>
static class CupboardModels
{
    public const float Width = 3.4f;
    public const float Height = 4.4f;
    public const float DrawerHeight = 1.15f;
    public const float DoorWidth = 3;
    public const float DoorHeight = 2.8f;

    static readonly Colour wood = new(0xEBB568);
    static readonly Colour paleWood = new(0xF8D9A0);

    /// <summary>3D model of the classroom cupboard without its door and drawer.</summary>
    public static readonly Model Frame = Model.Create(static mesh =>
    {
        const float Depth = 1.9f;
        mesh.SetPaint(wood.WithGloss(.35f));
        Vector3 sideSize = new(.22f, Height, Depth);
        mesh.ForBothSides(Width / 2 - .1f, x => mesh.AddStandingBox(x, 0, 0, sideSize, edgeRadius: .08f));
        Vector3 shelfSize = new(Width, .22f, Depth);
        foreach (float y in stackalloc[] { 0, DrawerHeight, Height - .2f })
            mesh.AddStandingBox(0, y, 0, shelfSize, edgeRadius: .08f);
        mesh.SetPaint(paleWood.Mix(Palette.Cocoa, .25f));
        Vector3 backSize = new(Width - .3f, Height - .2f, .12f);
        mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, backSize, edgeRadius: .03f);
    });

    /// <summary>3D model of the cupboard door, with its pivot at the left hinge.</summary>
    public static readonly Model Door = Model.Create(static mesh =>
    {
        const float CentreX = DoorWidth / 2;
        mesh.SetPaint(new Colour(0xF07F5A).WithGloss(.45f));
        Vector3 doorSize = new(DoorWidth, DoorHeight, .18f);
        mesh.AddBox(CentreX, 0, 0, doorSize, edgeRadius: .1f);
        mesh.SetPaint(new Colour(0xF8A585));
        Vector3 panelSize = new(DoorWidth - .7f, DoorHeight - .7f, .1f);
        mesh.AddBox(CentreX, 0, -.1f, panelSize, edgeRadius: .06f);
        DrawKnob(mesh, new(DoorWidth - .3f, 0, -.2f), radius: .17f);
    });

    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        const float Depth = 1.5f;
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .2f).WithGloss(.4f));
        Vector3 frontSize = new(Width - .5f, .82f, .2f);
        mesh.AddBox(0, .45f, .72f, frontSize, edgeRadius: .08f);
        mesh.SetPaint(paleWood);
        Vector3 bottomSize = new(Width - .7f, .14f, Depth);
        mesh.AddStandingBox(0, .1f, -.1f, bottomSize, edgeRadius: .04f);
        Vector3 sideSize = new(.12f, .6f, Depth);
        mesh.ForBothSides(Width / 2 - .4f, x => mesh.AddStandingBox(x, .1f, -.1f, sideSize, edgeRadius: .04f));
        DrawKnob(mesh, new(0, .45f, .9f), radius: .15f);
    });

    static void DrawKnob(MeshBuilder mesh, Vector3 position, float radius) => mesh.SetPaint(Palette.Honey).AddSphere(position, radius);
}
