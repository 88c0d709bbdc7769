namespace Toybox.Toys;

// Factory methods for objects in the sky.
public partial record Toy
{
    /// <summary>Returns a sun with rotating rays.</summary>
    public static Toy Sun() => GetOrBuild(Heavens.CreateSun);

    public static Toy Moon() => GetOrBuild(Heavens.CreateMoon);

    /// <summary>Returns a cloud, optionally on a stick like the scenery of a toy theatre.</summary>
    public static Toy Cloud(int kind = 0, bool hasStick = false, Colour? colour = null) =>
        GetOrBuild((kind, hasStick, colour), () => Heavens.CreateCloud(kind, hasStick, colour ?? Palette.Milk));

    public static Toy Star(Colour? colour = null, bool hasFace = true) =>
        GetOrBuild((colour, hasFace), () =>
            CreateStaticToy("Star", mesh => mesh.AddStar(colour ?? Palette.Honey, hasFace))
                .WithLamp(new(0, .9f, -.8f), radius: 1.2f));

    /// <summary>Returns a rainbow. Its colliders follow the arc, so that objects below it can be tapped.</summary>
    public static Toy Rainbow(float radius = 9) =>
        GetOrBuild(radius, () =>
        {
            float middleRadius = radius - 1.26f;
            var directions = Angle.DirectionsBetween(0, 180, steps: 12);
            CollisionShape[] colliders = [.. directions.Select(direction => CollisionShape.Sphere(1.3f, new(direction * middleRadius, 0)))];
            return CreateStaticToy("Rainbow", mesh => mesh.AddRainbow(radius), colliders);
        });
}
