namespace Mobbi.Tottle;

/// <summary>Eyes of an animal figure.</summary>
public class TottleAnimalFace : AbstractAnimalEyes;
