namespace Mobbi.AtTheVet;

/// <summary>Where the head of a pet is as one looks at its face, in units of the toy from between its feet.</summary>
/// <param name="Eye">The right one, from the middle of the head.</param>
/// <param name="Top">A picture of the head reaches from here, above the ears, down to <see cref="Low"/>, behind the suitcase.</param>
readonly record struct PetHead(Vector2 Middle, float Radius, Vector2 Eye, float Top)
{
    public float Low => Middle.Y - 2.7f * Radius;

    public static PetHead ForSpecies(string species)
    {
        var model = Species.Get(species);
        var head = PlaceOf(Joint.Head);
        var skull = model.Parts.First(static part => part.Joint == Joint.Head).Model[DetailLevel.Middle].Bounds;
        float radius = skull.Max.X * model.UnitSize * model.Find(Joint.Head).Scale.X;
        // The ears of a rabbit never stand upright here, or the rest of it would be small.
        float top = species == "rabbit" ? head.Y + 1.9f * radius : model.RestBounds.Max.Y + .1f * radius;
        return new(new(0, head.Y), radius, (PlaceOf(Joint.EyeRight) - head).AsVector2(), top);

        Vector3 PlaceOf(Joint joint)
        {
            var position = Vector3.Zero;
            for (var bone = model.Find(joint); bone.Joint != Joint.Root; bone = model.Find(bone.Parent)) position += bone.Pivot;
            return position;
        }
    }
}
