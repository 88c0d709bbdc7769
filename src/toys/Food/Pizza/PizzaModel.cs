namespace Toybox.Toys.Food;

/// <summary>3D model of a whole pizza.</summary>
static class PizzaModel
{
    /// <summary>Adds a whole pizza with toppings to the mesh.</summary>
    /// <param name="topping">Topping for the whole pizza, or null for a mix of all toppings.</param>
    public static void Draw(MeshBuilder mesh, Topping? topping)
    {
        PizzaBase.Draw(mesh, withSauce: true, withCheese: true);
        var toppings = Enum.GetValues<Topping>();
        const int InnerCount = 4;
        int count = mesh.Level == DetailLevel.Far ? 6 : 12;
        for (int i = 0; i < count; i++)
        {
            bool isInInnerRing = i < InnerCount;
            var position = isInInnerRing ? Angle.Direction(i * 360f / InnerCount + 20) * .5f
                : Angle.Direction(i * 360f / (count - InnerCount) + 5) * 1.2f;
            using (mesh.PushTransform(position.AtHeight(.35f), yaw: i * 77, scale: 1.25f))
                PizzaToppings.Draw(mesh, topping ?? toppings[i % toppings.Length]);
        }
    }
}
