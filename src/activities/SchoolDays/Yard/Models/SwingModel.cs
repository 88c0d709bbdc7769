namespace Mobbi.SchoolDays;

/// <summary>3D models of the playground swing: frame, seat and flowers.</summary>
static class SwingModel
{
    public const float BarHeight = 4.6f;

    /// <summary>Vertical offset of the swing's seat from the crossbar, in toy units.</summary>
    public const float SeatOffset = -3.35f;

    public static readonly Model Frame = Model.Create(static mesh =>
    {
        const float TubeRadius = .15f;
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        mesh.AddTube(TubeRadius, segments: 10, new(-1.75f, BarHeight, 0), new(1.75f, BarHeight, 0));
        mesh.SetPaint(Palette.Leaf.WithGloss(.4f));
        mesh.ForBothSides(1.6f, x =>
        {
            foreach (float footZ in stackalloc[] { -1.2f, 1.2f })
                mesh.AddTube(TubeRadius, segments: 10, new(x * 1.1f, 0, footZ), new(x, BarHeight, 0));
        });
    });

    /// <summary>3D model of the swing's seat and ropes, with its pivot at the crossbar.</summary>
    public static readonly Model Seat = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Milk.Mix(Palette.Night, .2f));
        mesh.ForBothSides(.8f, x => mesh.AddTube(radius: .06f, segments: 7, new(x, 0, 0), new(x, SeatOffset, 0)));
        Vector3 seatSize = new(1.95f, .18f, .85f);
        mesh.SetPaint(Palette.Poppy.WithGloss(.4f)).AddBox(0, SeatOffset - .1f, 0, seatSize, edgeRadius: .08f);
    });

    public static readonly Model Flower = Model.Create(static mesh =>
    {
        Colour[] petalColours = [Palette.Blossom, Palette.Plum.Mix(Palette.Blossom, .4f)];
        Vector3 petalRadii = new(.3f, .3f, .12f);
        for (int i = 0; i < 6; i++)
        {
            var centre = Angle.Direction(i * 60) * .42f;
            mesh.SetPaint(petalColours[i % 2].WithGloss(.4f)).AddSphere(new(centre, 0), petalRadii, detail: 6);
        }
        Vector3 middleRadii = new(.27f, .27f, .16f);
        mesh.SetPaint(Palette.Honey).AddSphere(new(0, 0, -.06f), middleRadii, detail: 6);
    });
}
