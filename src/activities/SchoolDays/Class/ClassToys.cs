namespace Mobbi.SchoolDays;

/// <summary>Models of the classroom's furniture, and of the numbers and markers of the counting game.</summary>
static class ClassToys
{
    public const float CupboardWidth = 3.4f;
    public const float CupboardHeight = 4.4f;
    public const float DrawerHeight = 1.15f;
    public const float CupboardDoorWidth = 3;
    public const float CupboardDoorHeight = 2.8f;
    public const float BackTierHeight = .7f;
    public const float FrontTierHeight = .35f;

    static readonly Colour wood = new(0xEBB568);
    static readonly Colour paleWood = new(0xF8D9A0);

    /// <summary>Model of the classroom's cupboard without its door and drawer.</summary>
    public static readonly Model Cupboard = Model.Create(static mesh =>
    {
        const float Depth = 1.9f;
        mesh.SetPaint(wood.WithGloss(.35f));
        Vector3 sideSize = new(.22f, CupboardHeight, Depth);
        mesh.ForBothSides(CupboardWidth / 2 - .1f, x => mesh.AddStandingBox(x, 0, 0, sideSize, edgeRadius: .08f));
        Vector3 shelfSize = new(CupboardWidth, .22f, Depth);
        foreach (float y in stackalloc[] { 0, DrawerHeight, CupboardHeight - .2f })
            mesh.AddStandingBox(0, y, 0, shelfSize, edgeRadius: .08f);
        mesh.SetPaint(paleWood.Mix(Palette.Cocoa, .25f));
        Vector3 backSize = new(CupboardWidth - .3f, CupboardHeight - .2f, .12f);
        mesh.AddStandingBox(0, .1f, Depth / 2 - .1f, backSize, edgeRadius: .03f);
    });

    /// <summary>Model of the door of the classroom's cupboard. Its pivot is the hinge on the left.</summary>
    public static readonly Model CupboardDoor = Model.Create(static mesh =>
    {
        const float CentreX = CupboardDoorWidth / 2;
        mesh.SetPaint(new Colour(0xF07F5A).WithGloss(.45f));
        Vector3 doorSize = new(CupboardDoorWidth, CupboardDoorHeight, .18f);
        mesh.AddBox(CentreX, 0, 0, doorSize, edgeRadius: .1f);
        mesh.SetPaint(new Colour(0xF8A585));
        Vector3 panelSize = new(CupboardDoorWidth - .7f, CupboardDoorHeight - .7f, .1f);
        mesh.AddBox(CentreX, 0, -.1f, panelSize, edgeRadius: .06f);
        DrawKnob(mesh, new(CupboardDoorWidth - .3f, 0, -.2f), radius: .17f);
    });

    public static readonly Model Drawer = Model.Create(static mesh =>
    {
        const float Depth = 1.5f;
        mesh.SetPaint(Palette.Lagoon.Mix(Palette.Milk, .2f).WithGloss(.4f));
        Vector3 frontSize = new(CupboardWidth - .5f, .82f, .2f);
        mesh.AddBox(0, .45f, .72f, frontSize, edgeRadius: .08f);
        mesh.SetPaint(paleWood);
        Vector3 bottomSize = new(CupboardWidth - .7f, .14f, Depth);
        mesh.AddStandingBox(0, .1f, -.1f, bottomSize, edgeRadius: .04f);
        Vector3 sideSize = new(.12f, .6f, Depth);
        mesh.ForBothSides(CupboardWidth / 2 - .4f, x => mesh.AddStandingBox(x, .1f, -.1f, sideSize, edgeRadius: .04f));
        DrawKnob(mesh, new(0, .45f, .9f), radius: .15f);
    });

    /// <summary>Model of the plinth with two tiers for the counting game's objects.</summary>
    public static readonly Model Plinth = Model.Create(static mesh =>
    {
        const float TierDepth = 1.5f;
        Vector3 backTierSize = new(11.8f, BackTierHeight, TierDepth);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Milk, .12f).WithGloss(.4f)).AddStandingBox(0, 0, .75f, backTierSize, edgeRadius: .16f);
        Vector3 frontTierSize = new(9.5f, FrontTierHeight, TierDepth);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Blossom, .45f).WithGloss(.4f)).AddStandingBox(0, 0, -.7f, frontTierSize, edgeRadius: .16f);
    });

    /// <summary>Model of a ring that marks a free spot on the plinth of the counting game.</summary>
    public static readonly Model SpotMarker =
        Model.Create(static mesh => mesh.SetPaint(Palette.Honey.Unlit()).AddFlatRing(radius: .5f, thickness: .07f, segments: 28));

    /// <summary>Model of the block that shows a number in the counting game.</summary>
    public static readonly Model NumberBlock = Model.Create(static mesh =>
    {
        const float Size = 1.9f;
        mesh.SetPaint(Palette.Ocean.WithGloss(.5f)).AddBox(0, Size / 2, 0, new(Size, Size, Size), edgeRadius: .22f, steps: 4);
    });

    /// <summary>Models of the digits from 1 to 9 on the front of the number block, indexed by digit minus 1.</summary>
    public static readonly Model[] Numbers = [.. Enumerable.Range(1, 9).Select(CreateNumber)];

    /// <summary>Creates the model of a window frame. Its pivot is the lower left corner.</summary>
    public static Model CreateWindowFrame(float width, float height) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        Vector3 postSize = new(.2f, height, .16f);
        foreach (float x in stackalloc[] { .1f, width / 2, width - .1f }) mesh.AddBox(x, height / 2, 0, postSize, edgeRadius: .06f);
        Vector3 railSize = new(width, .2f, .16f);
        foreach (float y in stackalloc[] { .1f, height / 2, height - .1f }) mesh.AddBox(width / 2, y, 0, railSize, edgeRadius: .06f);
    });

    /// <summary>Model of the partition beside the classroom's toilet.</summary>
    public static readonly Model Partition = Model.Create(static mesh =>
    {
        Vector3 wallSize = new(.3f, 3.3f, 4);
        mesh.SetPaint(new Colour(0x8FD3E8).WithGloss(.3f)).AddStandingBox(0, 0, 0, wallSize, edgeRadius: .12f);
        Vector3 topRailSize = new(.42f, .24f, 4.1f);
        mesh.SetPaint(Palette.Milk).AddStandingBox(0, 3.2f, 0, topRailSize, edgeRadius: .1f);
    });

    static Model CreateNumber(int number) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, .3f, -.96f))
            mesh.SetPaint(Palette.Honey.WithGloss(.4f)).AddGlyph((char)('0' + number), height: 1.3f, thickness: .1f);
    });

    static void DrawKnob(MeshBuilder mesh, Vector3 position, float radius) => mesh.SetPaint(Palette.Honey).AddSphere(position, radius);
}
