namespace Mobbi.SpringToLife;

/// <summary>A brick with a number from 1 to 4, which somebody says.</summary>
public sealed class NumberBrick_TWET : UprightProp
{
    public int number = 1;
}
