namespace Mobbi.Test;

/// <summary>Plain data class that is not a component, for testing how tools display and validate fields with such objects.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
