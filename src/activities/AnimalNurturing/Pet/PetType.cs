namespace Mobbi.AnimalNurturing;

public enum PetType { Bear, Cat, Elephant }
