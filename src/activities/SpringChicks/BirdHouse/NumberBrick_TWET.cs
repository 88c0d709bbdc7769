namespace Mobbi.SpringToLife;

/// <summary>Bird house brick with a number from 1 to 4, which is spoken when the brick is tapped.</summary>
public sealed class NumberBrick_TWET : UprightProp
{
    public int number = 1;
}
