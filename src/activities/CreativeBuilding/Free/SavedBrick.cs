namespace Mobbi.CreativeBuilding;

/// <summary>Saved state of a brick in the free building scene, which is restored when the scene is opened again.</summary>
sealed record SavedBrick(BrickShape Shape, Vector3 Position, RgbaColour Colour, Texture? Print)
{
    public SavedBrick(MenuBrick brick) : this(brick.shape, brick.Transform.Position, brick.Require<KiroPlasticMaterial>().Color,
        brick.Require<Renderer>().SharedMaterial?.Properties.GetTexture(Surface.Decal)) { }

    /// <summary>Applies the saved position, colour and print to a new brick, and returns the brick.</summary>
    /// <param name="brick">A new brick of the same shape.</param>
    public KiroBrick ApplyTo(KiroBrick brick)
    {
        brick.Transform.Position = Position;
        var material = brick.Require<KiroPlasticMaterial>();
        material.Color = Colour;
        material.Decal = Print;
        return brick;
    }
}
