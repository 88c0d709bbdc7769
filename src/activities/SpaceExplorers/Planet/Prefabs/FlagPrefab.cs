namespace Mobbi.SpaceExplorers;

/// <summary>Prefab for the flags that the player plants on the planet, and the colours and icons for flags and flag holes.</summary>
static class FlagPrefab
{
    const float PoleHeight = 2.7f;

    /// <summary>Colours of flags and flag holes, indexed by <see cref="FlagColors"/>.</summary>
    static readonly Colour[] colours = [new(0xFFD21E), new(0xFF4B3A), new(0x8A4FE0), new(0x0C8FB4), new(0x6FD034)];

    /// <summary>
    /// 3D models of the icons on flags and flag holes, indexed by <see cref="FlagColors"/>. They help players with colour blindness to
    /// match them.
    /// </summary>
    static readonly Model[] icons =
    [
        CreateIcon(static mesh => Symbols.CreateStar(mesh, radius: .34f)),
        CreateIcon(static mesh => Symbols.CreateHeart(mesh, radius: .3f)),
        CreateIcon(static mesh => Outline.Circle(default, radius: .27f, segments: 24)),
        CreateIcon(static mesh => Symbols.CreatePlus(mesh, halfWidth: .28f, thickness: .1f)),
        CreateIcon(static mesh => Symbols.CreateRectangle(mesh, width: .48f, height: .48f)),
    ];

    static readonly Model pole = Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0xDDE4F0).WithGloss(1)).AddTube(radius: .075f, segments: 8, default, new(0, PoleHeight, 0));
        mesh.SetPaint(Palette.Honey.WithGloss(1)).AddSphere(new(0, PoleHeight + .08f, 0), radius: .16f, detail: 5);
    });

    static readonly Model cloth = Model.Create(mesh =>
    {
        Vector2[] corners = [new(-.78f, -.58f), new(.1f, -.48f), new(.8f, -.55f), new(.8f, .5f), new(.1f, .58f), new(-.78f, .48f)];
        mesh.Paint = Paint.Tinted.WithGloss(.3f);
        using (mesh.PushTransform(-.82f, PoleHeight - .62f, 0))
            mesh.AddExtruded(mesh.RoundedOutline(.12f, corners), thickness: .12f, edgeRadius: .05f);
    });

    static Model CreateIcon(Func<MeshBuilder, Outline> createOutline) =>
        Model.Create(mesh => mesh.SetPaint(Palette.Milk.WithGlow(.3f)).AddExtruded(createOutline(mesh), thickness: .24f, edgeRadius: .05f));

    /// <summary>Adds the flag prefab as an inactive object, which is copied for each new flag.</summary>
    public static PlanetFlag AddTemplate(Scene scene, PlanetMissionController game)
    {
        var sceneObject = scene.Add("Flag");
        sceneObject.Transform.Sizing = Sizing.Toy;
        sceneObject.AddPart("Pole", pole);
        var visibleCloth = sceneObject.AddChild("Cloth").WithModel(cloth);
        sceneObject.AddTouchArea(new(2.1f, 1.8f, 1), new(-.75f, PoleHeight - .6f, 0));
        var flag = sceneObject.Add<PlanetFlag>();
        flag.game = game;
        flag.mesh = visibleCloth.Require<ModelRenderer>();
        flag.icons = AddIcons(visibleCloth, new(-.85f, PoleHeight - .62f, 0), scale: 1);
        (flag.SnapHole, flag.draggableItem) = sceneObject.AddDragging(flag);
        sceneObject.IsActive = false;
        return flag;
    }

    public static Colour GetColour(FlagColors colour) => colours[(int)colour];

    /// <summary>Shows the icon for a flag colour, and hides the others.</summary>
    /// <param name="icons">Icons created by <see cref="AddIcons"/>.</param>
    public static void ShowIcon(SceneObject[] icons, FlagColors colour)
    {
        for (int i = 0; i < icons.Length; i++) icons[i].IsActive = i == (int)colour;
    }

    /// <summary>Adds the icons for all flag colours in the same place. Call <see cref="ShowIcon"/> to show only one of them.</summary>
    public static SceneObject[] AddIcons(SceneObject parent, Vector3 position, float scale) => [.. icons.Select((icon, i) =>
    {
        var colour = (FlagColors)i;
        return parent.AddChild($"{colour} sign", position, scale: scale).WithModel(icon);
    })];
}
