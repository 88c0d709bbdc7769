namespace Mobbi.FoodFun;

/// <summary>3D models of the café's counter and mixer, and of food prepared there, in toy units.</summary>
static class CafeModels
{
    public const float CounterHeight = 1.35f;

    /// <summary>Local position of the mixer head's hinge.</summary>
    public static readonly Vector3 MixerHinge = new(-1.05f, 3, 0);

    static readonly Colour mixerGlaze = Palette.Lagoon.Mix(Palette.Sky, .3f);

    public static readonly Toy Counter = new()
    {
        Name = "Counter",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Blossom).AddStandingBox(new(2.7f, CounterHeight - .15f, 1.2f), edgeRadius: .12f);
            mesh.SetPaint(Palette.Milk).AddStandingBox(0, CounterHeight - .2f, 0, new(3, .2f, 1.5f), edgeRadius: .09f);
            using (mesh.PushTransform(0, .6f, -.62f))
                mesh.AddExtruded(Symbols.CreateHeart(mesh, radius: .36f), thickness: .1f, edgeRadius: .04f);
        }),
    };

    /// <summary>3D model of the mixer on its cupboard, without its head. The pot goes at a height of 1.2 toy units.</summary>
    public static readonly Toy Mixer = new()
    {
        Name = "Mixer",
        Model = Model.Create(static mesh =>
        {
            mesh.SetPaint(Palette.Straw.WithGloss(.3f)).AddStandingBox(-.2f, 0, 0, new(2.7f, 1, 1.8f), edgeRadius: .1f);
            mesh.SetPaint(mixerGlaze).AddStandingBox(-.25f, 1, 0, new(2.3f, .2f, 1.4f), edgeRadius: .09f);
            mesh.AddStandingBox(MixerHinge.X, 1, 0, new(.65f, 2.1f, .9f), edgeRadius: .26f, steps: 3);
            mesh.SetPaint(Palette.Poppy).AddSphere(new(MixerHinge.X, 2, -.45f), radius: .2f, detail: 4);
        }),
    };

    public static readonly Model MixerHead = Model.Create(static mesh =>
    {
        mesh.SetPaint(mixerGlaze).AddBox(.7f, .1f, 0, new(2.2f, .8f, .95f), edgeRadius: .38f, steps: 4);
        mesh.SetPaint(Palette.Milk).AddBox(1.05f, .1f, 0, new(.22f, .86f, 1), edgeRadius: .1f);
    });

    public static readonly Toy Pot = CreateProp("Pot", static mesh => mesh.AddOpenBowl(radius: .72f, height: .8f, Palette.Honey));

    public static readonly Model Lumps = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(0)).AddSphere(new(-.1f, .66f, .05f), new Vector3(.48f, .34f, .48f), detail: 4);
        mesh.SetPaint(Palette.Carrot).AddSphere(new(.3f, .8f, -.2f), radius: .2f, detail: 4);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(-.25f, .88f, -.3f), radius: .15f, detail: 3);
    });

    public static readonly Model Batter =
        Model.Create(static mesh => mesh.SetPaint(Palette.Straw.Mix(Palette.Blossom, .4f)).AddSwirl(new(0, .66f, 0), radius: .6f));

    public static readonly Model Cream = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk).AddSwirl(new(0, 1.08f, 0), radius: .4f);
        mesh.SetPaint(Palette.Poppy).AddSphere(new(0, 1.55f, 0), radius: .11f, detail: 3);
    });

    public static Toy CreateDrink(Colour colour) => CreateProp("Drink", mesh =>
    {
        mesh.SetPaint(colour).AddRevolved(segments: 20, edgeRadius: .06f, new(0, .1f), new(.28f, .1f), new(.42f, 1.05f), new(0, 1.05f));
        mesh.SetPaint(Palette.Milk).AddCylinder(radius: .36f, height: .12f);
        using (mesh.PushTransform(0, 1.03f, 0)) mesh.AddFlatRing(radius: .41f, thickness: .045f);
        mesh.SetPaint(Palette.Sky).AddTube(radius: .05f, segments: 6, new(.15f, .9f, 0), new(.28f, 1.45f, 0), new(.5f, 1.6f, 0));
    });

    static Toy CreateProp(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Create(draw) };
}
