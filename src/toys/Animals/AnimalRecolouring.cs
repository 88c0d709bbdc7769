namespace Toybox.Toys.Animals;

/// <summary>Recolours animals at runtime.</summary>
public static class AnimalRecolouring
{
    /// <summary>Changes the colour of an animal's body. Parts in other colours, such as eyes, nose and hooves, stay as they are.</summary>
    public static void Recolour(this SceneObject animal, Colour fur)
    {
        var body = animal.Require<RiggedModelRenderer>();
        var parts = body.RiggedModel.Parts;
        var bodyColour = parts[0].Colour;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i].Colour == bodyColour) body.Colours[i] = fur;
    }
}
