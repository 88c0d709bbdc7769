namespace Toybox.Toys.Animals;

/// <summary>Gives an animal another colour in the middle of play.</summary>
public static class AnimalRecolouring
{
    /// <summary>Dyes all that has the colour of the body; eyes, noses and hooves keep theirs.</summary>
    public static void Recolour(this SceneObject animal, Colour fur)
    {
        var body = animal.Require<RiggedModelRenderer>();
        var parts = body.RiggedModel.Parts;
        var natural = parts[0].Colour;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i].Colour == natural) body.Colours[i] = fur;
    }
}
