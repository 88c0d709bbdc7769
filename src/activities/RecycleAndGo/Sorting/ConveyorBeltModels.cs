namespace Mobbi.RecycleAndGo;

/// <summary>3D models of the conveyor belts in the sorting hall: slats and rails.</summary>
static class ConveyorBeltModels
{
    /// <summary>Length of one section of a conveyor belt, in toy units.</summary>
    public const float SectionLength = 4.8f;

    /// <summary>3D model of a slatted conveyor belt section with room for two bags.</summary>
    public static readonly Model Slats = Model.Create(static mesh =>
    {
        const int SlatCount = 4;
        const float SlatWidth = SectionLength / SlatCount;
        mesh.SetPaint(new Colour(0x4A5166)).AddBox(0, -.16f, 0, new(SectionLength + .02f, .24f, 1.9f), edgeRadius: .02f, steps: 1);
        for (int i = 0; i < SlatCount; i++)
        {
            mesh.Paint = i % 2 == 0 ? new Colour(0x6A7288) : new Colour(0x8089A0);
            mesh.AddBox((i - 1.5f) * SlatWidth, -.05f, 0, new(SlatWidth - .12f, .1f, 1.86f), edgeRadius: .04f, steps: 1);
        }
    });

    /// <summary>3D model of the conveyor belt rails, longer than the widest screen.</summary>
    public static readonly Model Rails = Model.Create(static mesh =>
    {
        const float RailHeight = -.22f, BoltSpacing = 2.8f, LegSpacing = 7.6f;
        mesh.SetPaint(new Colour(0xF08A24).WithGloss(.35f))
            .ForBothSides(1.1f, z => mesh.AddBox(0, RailHeight, z, new(90, .5f, .3f), edgeRadius: .1f));
        mesh.Paint = new Colour(0xB9C0CE).WithGloss(.6f);
        for (int bolt = -15; bolt <= 15; bolt++)
            mesh.AddSphere(new(bolt * BoltSpacing, RailHeight, -1.25f), new Vector3(.13f, .13f, .07f), detail: 4);
        mesh.Paint = new Colour(0xF3ECFF);
        for (int i = -5; i <= 5; i++)
            mesh.AddBox(i * LegSpacing + LegSpacing / 2, -6, .6f, new(.4f, 11.6f, .4f), edgeRadius: .08f, steps: 1);
    });
}
