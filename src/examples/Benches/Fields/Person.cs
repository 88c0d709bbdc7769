namespace Mobbi.Test;

/// <summary>Plain data class, not a component, for testing how tools display and validate nested objects.</summary>
public sealed class Person
{
    public enum PetType { None, Dog, Cat, Other }

    public string name = "";

    public int age;

    public PetType pet;
}
