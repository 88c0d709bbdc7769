namespace Toybox.Toys.Animals;

/// <summary>Changes the colour of an animal during play.</summary>
public static class AnimalRecolouring
{
    /// <summary>Changes the body colour of an animal. Eyes, nose and hooves are not affected.</summary>
    public static void Recolour(this SceneObject animal, Colour fur)
    {
        var body = animal.Require<RiggedModelRenderer>();
        var parts = body.RiggedModel.Parts;
        var bodyColour = parts[0].Colour;
        for (int i = 0; i < parts.Count; i++)
            if (parts[i].Colour == bodyColour) body.Colours[i] = fur;
    }
}
