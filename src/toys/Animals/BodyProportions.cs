namespace Toybox.Toys.Animals;

/// <summary>
/// Scale factors for an animal's proportions, relative to an adult. Young animals are smaller, with shorter legs, a larger head and larger
/// eyes.
/// </summary>
public readonly record struct BodyProportions(float Size, float Head, float Legs, float Eyes)
{
    public static readonly BodyProportions Adult = new(Size: 1, 1, 1, 1);
    public static readonly BodyProportions Young = new(Size: .62f, 1.22f, .74f, 1.12f);

    /// <summary>Returns adult proportions at the given overall scale.</summary>
    public static BodyProportions AdultOfSize(float size) => Adult with { Size = size };

    /// <summary>Returns the proportions of a young animal.</summary>
    /// <param name="size">Overall scale of the adult of its species.</param>
    public static BodyProportions YoungOfSize(float size) => Young with { Size = Young.Size * size };
}
