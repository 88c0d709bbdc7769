namespace Mobbi.SpringToLife;

/// <summary>Component for a brick of the bird house with a number from 1 to 4. The number is spoken when the brick is tapped.</summary>
public sealed class NumberBrick_TWET : UprightProp
{
    public int number = 1;
}
