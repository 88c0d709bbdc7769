namespace Toybox.Toys.Scenery;

/// <summary>Models of kiosks and striped awnings.</summary>
public static class Kiosks
{
    /// <summary>Adds a kiosk with a counter and a striped awning to the mesh.</summary>
    /// <param name="drawSign">Draws the sign on the roof. See <see cref="ShopSigns"/>.</param>
    public static void AddKiosk(this MeshBuilder mesh, Colour wood, Colour stripe, Action<MeshBuilder> drawSign)
    {
        const float HalfWidth = 1.75f, Depth = 2.1f, Front = -Depth / 2;
        AddWalls();
        AddCounter();
        AddRoof();

        void AddWalls()
        {
            mesh.Paint = wood;
            mesh.AddStandingBox(0, 0, Front, size: new(2 * HalfWidth, 1.15f, .35f), edgeRadius: .1f);
            mesh.AddStandingBox(0, 0, -Front, size: new(2 * HalfWidth, 3.7f, .3f), edgeRadius: .1f);
            foreach (float side in Drawing.BothSides)
            {
                mesh.AddStandingBox(side * (HalfWidth - .12f), 0, 0, size: new(.25f, 1.15f, Depth), edgeRadius: .08f);
                mesh.AddStandingBox(side * (HalfWidth - .14f), 0, Front + .05f, size: new(.24f, 3.7f, .24f), edgeRadius: .07f);
            }
        }

        void AddCounter()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(0, 1.15f, Front - .1f, size: new(2 * HalfWidth + .3f, .16f, .75f), edgeRadius: .07f);
        }

        void AddRoof()
        {
            mesh.Paint = Palette.Milk;
            mesh.AddStandingBox(0, 3.62f, .05f, size: new(2 * HalfWidth + .25f, .3f, Depth + .35f), edgeRadius: .12f);
            using (mesh.PushTransform(0, 3.72f, Front - .1f))
                mesh.AddAwning(2 * HalfWidth + .3f, depth: 1.25f, stripeCount: 7, stripe);
            using (mesh.PushTransform(0, 3.92f, 0)) drawSign(mesh);
        }
    }

    /// <summary>Adds a striped awning to the mesh. It slopes towards the camera, and each stripe has a round end.</summary>
    public static void AddAwning(this MeshBuilder mesh, float width, float depth, int stripeCount, Colour stripeColour)
    {
        // Part of the width that is covered by cloth. Neighbouring stripes have a small gap between them.
        const float Coverage = .96f;
        float stripeWidth = width / stripeCount;
        float radius = stripeWidth / 2;
        Vector2 endCentre = new(0, radius - depth);
        var roundEnd = Angle.DirectionsBetween(0, -180, mesh.GetStepCount(10, min: 4))
            .Select(direction => direction * radius * Coverage + endCentre);
        var stripe = mesh.RoundedOutline(radius: .02f, [new(-radius * Coverage, 0), new(radius * Coverage, 0), .. roundEnd]);
        using var _ = mesh.PushTransform(Vector3.Zero, pitch: 58);
        mesh.DrawInRow(stripeCount, stripeWidth, i =>
        {
            mesh.Paint = (i % 2 == 0 ? stripeColour : Palette.Milk).WithGloss(.25f);
            mesh.AddExtruded(stripe, thickness: .12f, edgeRadius: .05f);
        });
    }
}
