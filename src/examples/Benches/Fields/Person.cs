namespace Mobbi.Test;

/// <summary>Plain object, to test how tools show it in a field.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
