namespace Mobbi.ConstructionSite;

/// <summary>Plate for a meal, on the counter of the snack stall or on the lunch table.</summary>
static class Plate
{
    public static Model Model { get; } = Model.Create(mesh =>
    {
        using (mesh.PushTransform(0, -.03f, 0))
            mesh.SetPaint(Palette.Milk).AddCylinder(radius: .43f, height: .035f, edgeRadius: .015f, segments: 22);
    });

    /// <summary>Adds a plate with a food slot.</summary>
    public static FoodSlot AddTo(SceneObject parent, Vector3 position)
    {
        parent.AddPart("Plate", Model, position);
        return parent.AddChild("Food slot", position).Add<FoodSlot>();
    }
}
