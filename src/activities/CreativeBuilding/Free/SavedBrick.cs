namespace Mobbi.CreativeBuilding;

/// <summary>A brick of a building that waits for the child to come back.</summary>
sealed record SavedBrick(BrickShape Shape, Vector3 Position, Tint Colour, Texture? Print)
{
    public SavedBrick(MenuBrick brick) : this(brick.shape, brick.Transform.Position, brick.Require<KiroPlasticMaterial>().Color,
        brick.Require<Renderer>().SharedMaterial?.Properties.Texture(Surface.Decal)) { }

    /// <param name="brick">A new one of its shape.</param>
    public KiroBrick Restore(KiroBrick brick)
    {
        brick.Transform.Position = Position;
        var look = brick.Require<KiroPlasticMaterial>();
        look.Color = Colour;
        look.Decal = Print;
        return brick;
    }
}
