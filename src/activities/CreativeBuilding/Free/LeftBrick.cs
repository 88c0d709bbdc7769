namespace Mobbi.CreativeBuilding;

/// <summary>A brick of a building that waits for the child to come back.</summary>
sealed record LeftBrick(BrickShape Shape, Vector3 Place, Tint Colour, Texture? Print)
{
    public LeftBrick(MenuBrick brick) : this(brick.shape, brick.Transform.Position, brick.Require<KiroPlasticMaterial>().Color,
        brick.Require<Renderer>().SharedMaterial?.Properties.Texture(Surface.Decal)) { }

    /// <param name="brick">A new one of its shape.</param>
    public KiroBrick PutBack(KiroBrick brick)
    {
        brick.Transform.Position = Place;
        var look = brick.Require<KiroPlasticMaterial>();
        look.Color = Colour;
        look.Decal = Print;
        return brick;
    }
}
