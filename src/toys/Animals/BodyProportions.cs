namespace Toybox.Toys.Animals;

/// <summary>How a young animal differs from its parents: smaller, on shorter legs, under a larger head with larger eyes.</summary>
public readonly record struct BodyProportions(float Size, float Head, float Legs, float Eyes)
{
    public static readonly BodyProportions Grown = new(1, 1, 1, 1);
    public static readonly BodyProportions Young = new(.62f, 1.22f, .74f, 1.12f);

    public static BodyProportions Tall(float size) => Grown with { Size = size };

    public static BodyProportions Small(float size) => Young with { Size = Young.Size * size };
}
