namespace Mobbi.AtTheVet;

/// <summary>Shared colour palette for the buildings in the vet's yard.</summary>
static class YardColours
{
    public static readonly Colour Brick = new(0xE8A896);
    public static readonly Colour LightBlue = new(0x9CD2F0);
    public static readonly Colour Cream = new(0xFFF2DC);
}
