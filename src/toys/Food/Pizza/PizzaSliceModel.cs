namespace Toybox.Toys.Food;

/// <summary>3D model of a slice of pizza.</summary>
static class PizzaSliceModel
{
    /// <summary>
    /// Creates the model of a pizza slice (one sixth of a pizza), with its tip towards the camera and the given number of bites taken out.
    /// </summary>
    /// <param name="topping">Colour of the salami on the slice, or null for no salami.</param>
    public static Model Create(Colour? topping, int bites)
    {
        const float TipZ = -1.1f;
        const float BiteLength = .42f;
        // Radius of the part of a salami slice that must be uneaten for the salami to be drawn, in units.
        const float UneatenRadius = .2f;
        FoodPart crust = new(CutSlice(CreateCrust(), inset: .02f, rounding: .08f), PizzaBase.Dough);
        FoodPart sauce = new(CutSlice(CreateSauce(), inset: .04f), PizzaBase.Sauce, CellSize: .06f);
        FoodPart cheese = new(CutSlice(CreateMeltedCheese(), inset: .02f), PizzaBase.Cheese, CellSize: .06f);
        var eaten = Bites.FromEnd(bites, direction: Vector3.UnitZ, start: TipZ, BiteLength, halfWidth: .7f);
        return FoodModel.Create([crust, sauce, cheese], eaten, DrawToppings);

        static Shape CutSlice(Shape pizza, float inset, float rounding = .05f) =>
            pizza.CutWedge(halfAngle: 30, inset, rounding).At(0, 0, TipZ);

        void DrawToppings(MeshBuilder mesh)
        {
            if (topping is not { } colour) return;
            float bittenEnd = TipZ + bites * BiteLength;
            (float X, float Z)[] positions = [(-.32f, .15f), (.36f, .3f), (.02f, -.32f)];
            // Draw only the slices that the bites have not reached.
            foreach (var (x, z) in positions.Where(position => position.Z - UneatenRadius > bittenEnd))
                using (mesh.PushTransform(x, .42f, z)) PizzaToppings.DrawSalami(mesh, colour);
        }
    }

    /// <summary>Creates the shape of a whole pizza crust with a raised rim.</summary>
    static Shape CreateCrust()
    {
        Shape rim = Sdf.Torus(PizzaBase.Radius - PizzaBase.RimWidth, PizzaBase.RimWidth).At(0, PizzaBase.RimWidth, 0);
        return Sdf.Cylinder(PizzaBase.Radius, halfHeight: .15f, cornerRadius: .06f).At(0, .15f, 0).UnionWith(blendDistance: .1f, rim);
    }

    static Shape CreateSauce() => Sdf.Cylinder(PizzaBase.SauceRadius, halfHeight: .06f, cornerRadius: .03f).At(0, .3f, 0);

    /// <summary>Creates the shape of the melted cheese on a whole pizza, with two drips that hang over the cut edges of a slice.</summary>
    static Shape CreateMeltedCheese()
    {
        Shape leftDrip = Sdf.Capsule(new(-.32f, .3f, .86f), new(-.32f, .12f, .6f), radius: .12f, endRadius: .1f);
        Shape rightDrip = Sdf.Capsule(new(.42f, .3f, 1.04f), new(.42f, .02f, .86f), radius: .12f, endRadius: .1f);
        Shape layer = Sdf.Cylinder(PizzaBase.CheeseRadius, halfHeight: .07f, cornerRadius: .05f).At(0, .36f, 0);
        return layer.UnionWith(blendDistance: .1f, leftDrip, rightDrip);
    }
}
