namespace Toybox.Toys.People;

/// <summary>Builds the small posable figure. It stands with its soles at 0 and looks along +z.</summary>
public static class FigureBuilder
{
    /// <summary>How far the middle of the head is above the neck.</summary>
    public const float Middle = .70f;

    /// <summary>The bare head around its middle: hats and hair are cast on it.</summary>
    public static readonly Shape Skull = Sdf.Join(.25f, Sdf.Ellipsoid(.90f, .76f, .80f), Sdf.Ball(.42f).At(.40f, -.22f, .26f).Mirrored());

    /// <summary>The body around the hips: garments are cut from it.</summary>
    public static readonly Shape Trunk = Sdf.Block(.62f, .78f, .46f, .32f).Tapered(-.7f, 1.02f, .7f, .80f).At(0, .50f, 0);

    static readonly Paint flesh = Paint.Tinted.Shine(.28f);

    static readonly Shape ears = Sdf.Ellipsoid(.10f, .17f, .14f).At(.93f, -.08f, -.02f).Mirrored(),
        nose = Sdf.Ellipsoid(.088f, .076f, .07f).At(0, -.12f, .815f);
    static readonly Model head = ShapeMesher.Build(Skull.With(.04f, ears, nose).At(0, Middle, 0), flesh);

    static readonly Model arm = Sleeve(.45f, .20f, .17f), forearm = Sleeve(.33f, .165f, .15f);
    static readonly Shape palm = Sdf.Ellipsoid(.155f, .20f, .18f).At(0, -.13f, -.01f),
        thumb = Sdf.Capsule(new(-.06f, -.05f, .10f), new(-.13f, -.12f, .21f), .075f, .08f);
    static readonly Model handRight = ShapeMesher.Build(palm.With(.05f, thumb), flesh), handLeft = handRight.Mirrored();

    static readonly Model leg = ShapeMesher.Build(Sdf.Block(.27f, .42f, .29f, .25f).At(0, -.20f, 0), Paint.Tinted);
    static readonly Model foot =
        ShapeMesher.Build(Sdf.Block(.29f, .21f, .43f, .19f).At(0, .02f, .12f).Within(.05f, Sdf.HalfSpace(-Vector3.UnitY, .17f)),
            Paint.Tinted);

    static readonly PrintedFace mask = head.Faced(new(0, Middle, 0));
    // Made later: the garment is cut from the trunk above, and may be the first to ask for it.
    static readonly Lazy<Model> chest = new(() => Garment.Chest(isRound: false).Peeled(p => new(.5f - p.X, 1.04f - p.Y)));

    public static RiggedModel Build(Appearance look)
    {
        var (legs, body, arms, head) = look.Age;
        float wide = MathF.Sqrt(body), girth = wide * look.Girth, thick = MathF.Sqrt(arms);
        var toy = new RiggedModel { SeatHeight = .28f * body + (look.Wheelchair is null ? 0 : Wheelchairs.Height) };
        toy.AddBone(Joint.Hips, Joint.Root, new(0, .17f + .75f * legs, 0));
        toy.AddBone(Joint.Body, Joint.Hips, default, size: new(girth, body, girth));
        look.Garment.PutOn(toy, look, isRound: false);
        AddWorn(toy, look, chest.Value);

        toy.AddBone(Joint.Head, Joint.Body, new(0, 1.22f * body, .02f), size: new(head));
        AddHead(toy, look);

        bool isBare = look.Garment.ShowsSkin;
        var skin = SkinOf(look);
        Vector3 armSize = new(thick, arms, thick);
        toy.AddPair(Joint.ArmRight, Joint.Body, new(.56f * girth, .98f * body, 0), arm, isBare ? skin : look.Cloth, lean: new(0, 0, 22),
            armSize);
        toy.AddPair(Joint.ElbowRight, Joint.ArmRight, new(0, -.45f * arms, 0), forearm, isBare || look.ShortSleeves ? skin : look.Cloth,
            size: armSize);
        AddHands(toy, look, new(0, -.36f * arms, 0), thick);
        toy.AddPair(Joint.LegRight, Joint.Hips, new(.30f * girth, -.02f, 0), leg, isBare || look.BareLegs ? skin : look.Trousers,
            size: new(wide, legs, wide));
        toy.AddPair(Joint.FootRight, Joint.LegRight, new(0, -.73f * legs, .02f), foot, look.Shoes, size: new(wide));
        if (look.Wheelchair is { } frame) toy.AddWheelchair(Joint.Turret, frame);
        ToySimplifier.Simplify(toy, [Head, .. look.Garment.SkinOf(isRound: false)]);
        return toy;
    }

    /// <summary>The bare head, on which faces are printed.</summary>
    public static Model Head => head;

    /// <summary>What the body carries besides its clothes: a picture, something around the neck, something on the back.</summary>
    internal static void AddWorn(RiggedModel toy, Appearance look, Model chest, Vector3? fit = null)
    {
        Model Fitted(Model model) => fit is { } by ? model.Flattened(by.X, by.Y, by.Z) : model;
        if (look.Badge is { } badge) toy.SkinPictures.Add(new(Joint.Body, chest, BadgeSheet.Sheet, (int)badge));
        if (look.Neckwear is { } collar) toy.Add(Joint.Body, Fitted(collar.Model), look.NeckwearColour);
        if (look.Pack is { } pack) toy.Add(Joint.Body, Fitted(pack.Model), look.PackColour);
    }

    /// <summary>Hangs a person's head on the head joint, which is the neck.</summary>
    public static void AddHead(RiggedModel toy, Appearance look)
    {
        float size = toy.Find(Joint.Head).Size.X;
        if (look.Animal is { } animal) Species.AddHead(toy, animal, new(0, Middle, 0));
        else
        {
            (toy.PrintedFace, toy.Face) = (mask, look.Face);
            toy.Add(Joint.Head, head, look.Skin);
            if (look.FacePaint is { } paint) toy.SkinPictures.Add(new(Joint.Head, mask.Skin, FacePaintSheet.Sheet, (int)paint));
        }
        if (look.Hair is { } hair && look.Hat is not { HidesHair: true })
        {
            toy.Add(Joint.Head, hair.Rim, look.HairColour);
            if (look.Hat is not { KeepsCrown: false }) toy.Add(Joint.Head, hair.Crown, look.HairColour);
            if (hair.Loose is not null)
            {
                toy.AddBone(Joint.Hair, Joint.Head, (hair.LooseAt + new Vector3(0, Middle, 0)) * size, size: new(size));
                toy.Add(Joint.Hair, hair.Loose, look.HairColour);
                toy.SpringBones.Add((Joint.Hair, new(0, -.55f, -.25f)));
            }
        }
        if (look.Hat is { } hat)
        {
            toy.Add(Joint.Head, hat.Model, look.HatColour);
            if (hat.Rest is not null) toy.Add(Joint.Head, hat.Rest, look.HatColour);
            if (hat.Hem is not null) toy.Add(Joint.Head, hat.Hem, look.HatColour);
        }
        if (look.Beard is { } beard) toy.Add(Joint.Head, beard.Model, look.BeardColour ?? look.HairColour);
        if (look.FaceAccessory is { } extra) toy.Add(Joint.Head, extra.Model, look.FaceAccessoryColour);
        if (look.Glasses is { } frame) toy.Add(Joint.Head, FaceAccessory.Glasses, frame);
        if (look.HearingAids is { } aid) toy.Add(Joint.Head, FaceAccessory.HearingAids, aid);
    }

    internal static void AddHands(RiggedModel toy, Appearance look, Vector3 wrist, float size = 1) =>
        toy.AddPair(Joint.HandRight, Joint.ElbowRight, wrist, handRight, look.Gloves ?? SkinOf(look), size: new(size), left: handLeft);

    internal static Colour SkinOf(Appearance look) => look.Animal is { } animal ? Species.FurOf(animal) : look.Skin;

    static Model Sleeve(float length, float thick, float thickTo) =>
        Model.Of(builder => builder.Tube(11, t => float.Lerp(thick, thickTo, t), default, new(0, -length, 0)));
}
