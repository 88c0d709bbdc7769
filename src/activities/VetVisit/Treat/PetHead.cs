namespace Mobbi.AtTheVet;

/// <summary>Position and size of a pet's head in the front view, in model units. The origin is between the feet.</summary>
/// <param name="Eye">Position of the right eye relative to the centre of the head.</param>
/// <param name="Top">Y coordinate of the top edge of the pet's pictures, just above the ears.</param>
/// <param name="Radius">Half the width of the head.</param>
readonly record struct PetHead(Vector2 Centre, float Radius, Vector2 Eye, float Top)
{
    /// <summary>Y coordinate of the bottom edge of the pet's pictures, in model units. The vet's open suitcase covers this edge.</summary>
    public float BottomHeight => Centre.Y - 2.7f * Radius;

    public static PetHead ForSpecies(string species)
    {
        var model = AnimalCatalogue.GetModel(species);
        var headPosition = GetPosition(Joint.Head);
        var skull = model.Parts.First(static part => part.Joint == Joint.Head).Model[DetailLevel.Middle].Bounds;
        float radius = skull.Max.X * model.UnitSize * model.FindBone(Joint.Head).Scale.X;
        // The picture of a rabbit leaves no room for upright ears, or the head would be too small. In the game, the ears always hang down.
        float top = species == "rabbit" ? headPosition.Y + 1.9f * radius : model.RestBounds.Max.Y + .1f * radius;
        var eye = (GetPosition(Joint.EyeRight) - headPosition).AsVector2();
        return new(new(0, headPosition.Y), radius, eye, top);

        Vector3 GetPosition(Joint joint)
        {
            var position = Vector3.Zero;
            for (var bone = model.FindBone(joint); bone.Joint != Joint.Root; bone = model.FindBone(bone.Parent)) position += bone.Pivot;
            return position;
        }
    }
}
