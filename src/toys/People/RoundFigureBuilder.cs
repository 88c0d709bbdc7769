namespace Toybox.Toys.People;

/// <summary>
/// Builds people of the older line: round bodies on short legs, a little taller and slower. They wear the same looks as the small figures
/// and have the same joints.
/// </summary>
public static class RoundFigureBuilder
{
    const float Legs = .40f, LegThick = .30f, Arms = .80f, ArmThick = .21f, High = .95f;

    /// <summary>How much wider, higher and deeper the clothes are than those of the small figure.</summary>
    internal static readonly Vector3 Fit = new(1.30f, 1.13f, 1.52f);

    internal static readonly Shape Trunk = Sdf.Ellipsoid(.80f, High, .70f).Tapered(-High * .4f, 1.06f, High, .72f).At(0, High * .76f, 0);

    // Made later: the garment is cut from the trunk above, and may be the first to ask for it.
    static readonly Lazy<Model> chest = new(() => Garment.Chest(isRound: true).Peeled(p => new(.5f - p.X / 1.25f, .98f - p.Y / 1.25f)));
    static readonly Model arm = Rod(-Arms * .52f, ArmThick * 1.05f, ArmThick), forearm = Rod(-Arms * .42f, ArmThick, ArmThick * .95f);

    // The trouser leg, and the shoe.
    static readonly Model[] leg = ShapeMesher.BuildPieces(
        Sdf.Join(.08f, Sdf.Capsule(default, new(0, -.50f, 0), LegThick, LegThick * .92f),
            Sdf.Block(LegThick * 1.1f, .20f, LegThick * 1.5f, .19f).At(0, -.42f, LegThick * .42f)).Within(.04f,
            Sdf.HalfSpace(-Vector3.UnitY, Legs + .22f)),
        Paint.Tinted, hidden: null, Sdf.HalfSpace(Vector3.UnitY, .26f - Legs - .22f));

    internal static Shape Widen(Shape region) => region.Scaled(Fit.X, Fit.Y, Fit.Z);

    public static RiggedModel Build(Appearance appearance)
    {
        var (_, body, _, head) = appearance.Age;
        // Children of this line are small grown-ups with large heads.
        float size = .52f + .46f * body, girth = appearance.Girth;
        var model = new RiggedModel { SeatHeight = .32f * size };
        model.AddBone(Joint.Hips, Joint.Root, new(0, (Legs + .22f) * size, 0));
        model.AddBone(Joint.Body, Joint.Hips, default, size: new Vector3(girth, 1, girth) * size);
        appearance.Garment.PutOn(model, appearance, isRound: true);
        FigureBuilder.AddWorn(model, appearance, chest.Value, Fit);
        model.AddBone(Joint.Head, Joint.Body, new(0, (High * 1.52f - .06f) * size, .02f), size: new(head));
        FigureBuilder.AddHead(model, appearance);

        bool isBare = appearance.Garment.ShowsSkin;
        var skin = FigureBuilder.SkinOf(appearance);
        model.AddPair(Joint.ArmRight, Joint.Body, new Vector3(.80f * .72f * .84f * girth, High * 1.22f, 0) * size, arm,
            isBare ? skin : appearance.Cloth,
            lean: new(0, 0, 28), size: new(size));
        model.AddPair(Joint.ElbowRight, Joint.ArmRight, new Vector3(0, -Arms * .52f, 0) * size, forearm,
            isBare || appearance.ShortSleeves ? skin : appearance.Cloth, size: new(size));
        FigureBuilder.AddHands(model, appearance, new Vector3(0, -Arms * .46f, 0) * size, size * 1.05f);
        model.AddPair(Joint.LegRight, Joint.Hips, new Vector3(.80f * .48f * girth, 0, 0) * size, leg[0],
            isBare || appearance.BareLegs ? skin : appearance.Trousers,
            size: new(size));
        model.Add(Joint.LegRight, leg[1], appearance.Shoes);
        model.Add(Joint.LegLeft, leg[1], appearance.Shoes);
        ToySimplifier.Simplify(model, [FigureBuilder.Head, .. appearance.Garment.SkinOf(isRound: true)]);
        return model;
    }

    static Model Rod(float end, float thickness, float thickTo) => Model.Of(mesh => mesh.Tube(12, t => float.Lerp(thickness, thickTo, t),
        default, new(0, end, 0)));
}
