namespace Mobbi.CreativeBuilding;

/// <summary>A brick of a building that waits for the child to come back.</summary>
sealed record LeftBrick(BrickShape Shape, Vector3 Place, Tint Colour, Picture? Print)
{
    public LeftBrick(MenuBrick brick) : this(brick.shape, brick.Transform.Position, brick.The<KiroPlasticMaterial>().Color,
        brick.The<Renderer>().SharedMaterial?.Values.Picture(Surface.Decal)) { }

    /// <param name="brick">A new one of its shape.</param>
    public KiroBrick PutBack(KiroBrick brick)
    {
        brick.Transform.Position = Place;
        var look = brick.The<KiroPlasticMaterial>();
        look.Color = Colour;
        look.Decal = Print;
        return brick;
    }
}
