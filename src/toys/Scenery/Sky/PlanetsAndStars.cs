namespace Toybox.Toys.Scenery;

/// <summary>3D models of striped planets and five-pointed stars.</summary>
public static class PlanetsAndStars
{
    /// <summary>Adds a striped planet to the mesh, optionally with a ring.</summary>
    public static void AddPlanet(this MeshBuilder mesh, Colour colour, Colour stripeColour, bool hasRing, float radius = 1.6f)
    {
        const int StripeCount = 6;
        using var _ = mesh.PushTransform(new Vector3(0, radius, 0), roll: 18);
        for (int i = 0; i < StripeCount; i++)
        {
            const float DegreesPerStripe = 180f / StripeCount;
            var stripe = Outline.Arc(new(radius), mesh.GetStepCount(4, min: 2),
                fromDegrees: i * DegreesPerStripe, toDegrees: (i + 1) * DegreesPerStripe);
            mesh.Paint = (i % 2 == 0 ? colour : stripeColour).WithGloss(.4f);
            mesh.AddRevolved(segments: 32, stripe);
        }
        if (hasRing) DrawRing();

        void DrawRing()
        {
            const float HalfThickness = .06f;
            float inner = radius * 1.35f;
            float outer = radius * 1.85f;
            mesh.Paint = stripeColour.Mix(Palette.Milk, .35f).WithGloss(.5f);
            mesh.AddRevolved(segments: 40, edgeRadius: .05f, new(inner, -HalfThickness), new(outer, -HalfThickness),
                new(outer, HalfThickness), new(inner, HalfThickness), new(inner, -HalfThickness));
        }
    }

    /// <summary>Adds a five-pointed star to the mesh, optionally with a face.</summary>
    public static void AddStar(this MeshBuilder mesh, Colour colour, bool hasFace, float radius = .9f)
    {
        using var _ = mesh.PushTransform(0, radius, 0);
        var corners = Angle.Directions(10, startAngle: 90)
            .Select((direction, i) => direction * (i % 2 == 0 ? radius * 1.08f : radius * .58f));
        mesh.Paint = colour.WithGlow(.8f, coloured: true);
        mesh.AddExtruded(mesh.RoundedOutline(radius * .2f, [.. corners]), thickness: radius * .5f, edgeRadius: radius * .22f);
        if (!hasFace) return;
        mesh.Paint = Palette.Night;
        mesh.ForBothSides(.2f, x =>
            mesh.AddSphere(new(x * radius, .12f * radius, -.26f * radius), new Vector3(.07f, .11f, .05f) * radius, detail: 4));
        mesh.AddSmile(new(0, -.1f * radius, -.27f * radius), halfWidth: .19f * radius, thickness: .035f * radius);
    }
}
