namespace Mobbi.Test;

/// <summary>Plain class for testing how tools display an object in a field.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
