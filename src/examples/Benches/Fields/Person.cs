namespace Mobbi.Test;

/// <summary>Test data class, for fields that contain an object other than a component.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
