namespace Mobbi.Tottle;

/// <summary>The face of an animal among the small figures: its eyes.</summary>
public class TottleAnimalFace : AbstractAnimalEyes;
