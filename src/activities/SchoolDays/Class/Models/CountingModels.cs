namespace Mobbi.SchoolDays;

/// <summary>3D models for the counting game: the plinth, its spot markers and the number block.</summary>
static class CountingModels
{
    public const float BackTierHeight = .7f;
    public const float FrontTierHeight = .35f;

    /// <summary>3D model of the two-tier plinth for the counting game's objects.</summary>
    public static readonly Model Plinth = Model.Create(static mesh =>
    {
        const float TierDepth = 1.5f;
        Vector3 backTierSize = new(11.8f, BackTierHeight, TierDepth);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Milk, .12f).WithGloss(.4f)).AddStandingBox(0, 0, .75f, backTierSize, edgeRadius: .16f);
        Vector3 frontTierSize = new(9.5f, FrontTierHeight, TierDepth);
        mesh.SetPaint(Palette.Plum.Mix(Palette.Blossom, .45f).WithGloss(.4f)).AddStandingBox(0, 0, -.7f, frontTierSize, edgeRadius: .16f);
    });

    /// <summary>3D model of the ring that marks a free spot on the counting game's plinth.</summary>
    public static readonly Model SpotMarker =
        Model.Create(static mesh => mesh.SetPaint(Palette.Honey.Unlit()).AddFlatRing(radius: .5f, thickness: .07f, segments: 28));

    /// <summary>3D model of the block that shows the target number in the counting game.</summary>
    public static readonly Model NumberBlock = Model.Create(static mesh =>
    {
        const float Size = 1.9f;
        mesh.SetPaint(Palette.Ocean.WithGloss(.5f)).AddBox(0, Size / 2, 0, new(Size, Size, Size), edgeRadius: .22f, steps: 4);
    });

    /// <summary>3D models of the digits 1 to 9 for the front of the number block. Index 0 is the digit 1.</summary>
    public static readonly Model[] Numbers = [.. Enumerable.Range(1, 9).Select(CreateNumber)];

    static Model CreateNumber(int number) => Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, .3f, -.96f))
            mesh.SetPaint(Palette.Honey.WithGloss(.4f)).AddGlyph((char)('0' + number), height: 1.3f, thickness: .1f);
    });
}
