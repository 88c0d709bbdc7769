namespace Mobbi.Test;

/// <summary>A plain object, to see how tools show one in a field.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
