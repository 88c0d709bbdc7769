namespace Mobbi.AtTheVet;

/// <summary>Where the head of a pet is as one looks at its face, in units of the toy from between its feet.</summary>
readonly record struct PetHead(Vector2 Middle, float Radius, Vector2 Eye)
{
    /// <param name="Eye">The right one, from the middle of the head.</param>
    public static PetHead Of(string species)
    {
        var puppet = Species.Get(species);
        var head = PlaceOf(Joint.Head);
        var skull = puppet.Parts.First(static part => part.On == Joint.Head).Model[Level.Middle].Bounds;
        return new(new(0, head.Y), skull.High.X * puppet.Measure * puppet.Find(Joint.Head).Size.X, (PlaceOf(Joint.EyeRight) - head).AsVector2());

        Vector3 PlaceOf(Joint joint)
        {
            var place = Vector3.Zero;
            for (var bone = puppet.Find(joint); bone.Joint != Joint.Root; bone = puppet.Find(bone.On)) place += bone.Pivot;
            return place;
        }
    }
}
