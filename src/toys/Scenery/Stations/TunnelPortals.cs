namespace Toybox.Toys.Scenery;

/// <summary>Model of the entrance of a railway tunnel.</summary>
public static class TunnelPortals
{
    /// <summary>Adds a tunnel portal to the mesh: a stone arch with darkness behind it. It is high enough for all trains.</summary>
    public static void AddTunnel(this MeshBuilder mesh, Colour stone)
    {
        const float HalfWidth = 2.1f;
        const float SpringHeight = 3.1f;
        const float Thickness = .75f;
        DrawArch();
        DrawPillars();
        DrawDarkness();

        void DrawArch()
        {
            int stoneCount = mesh.Level == DetailLevel.Far ? 5 : 9;
            var arch = mesh.CreateArchStones(HalfWidth, HalfWidth + Thickness, stoneCount, cornerRadius: .07f);
            foreach (var (i, archStone) in arch.Index())
            {
                mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Milk : Palette.Night, .1f).WithGloss(.3f);
                mesh.AddExtruded(new(0, SpringHeight, 0), archStone, thickness: 1, edgeRadius: .09f);
            }
        }

        void DrawPillars()
        {
            const int StonesPerPillar = 3;
            foreach (float side in Drawing.BothSides)
                for (int i = 0; i < StonesPerPillar; i++)
                {
                    mesh.Paint = stone.Mix(i % 2 == 0 ? Palette.Night : Palette.Milk, .1f).WithGloss(.3f);
                    mesh.AddStandingBox(side * (HalfWidth + Thickness / 2), i * SpringHeight / StonesPerPillar, 0,
                        size: new(Thickness, SpringHeight / StonesPerPillar - .02f, 1), edgeRadius: .09f);
                }
        }

        void DrawDarkness()
        {
            const float HalfOpeningWidth = HalfWidth + .2f;
            var arch = Angle.DirectionsBetween(0, 180, steps: 10)
                .Select(direction => direction * HalfOpeningWidth + new Vector2(0, SpringHeight));
            var opening = mesh.RoundedOutline(radius: .02f, [new(HalfOpeningWidth, 0), .. arch, new(-HalfOpeningWidth, 0)]);
            mesh.Paint = Palette.Night.Mix(Palette.Cocoa, .3f).WithGloss(0);
            mesh.AddExtruded(new(0, 0, .3f), opening, thickness: .1f, edgeRadius: .02f);
        }
    }
}
