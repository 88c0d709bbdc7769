namespace Mobbi.FoodFun;

/// <summary>Creates the prefabs of the cakes that customers can order.</summary>
static class DeliveryCakes
{
    static readonly Colour chocolate = Palette.Cocoa.Mix(Palette.Night, .1f);

    /// <summary>Adds a prefab for each type of cake.</summary>
    public static CakeAwayOrder[] AddTemplates(FoodFunSubScene scene)
    {
        var highCake = Toy.Cake(Palette.Sky, Palette.Milk, layers: 2, candles: 1);
        var flatCake = Toy.Cake(Palette.Lime, Palette.Leaf, layers: 1, candles: 0);
        return
        [
            AddTemplate(scene, Toy.Cupcake(Palette.Blossom, Palette.Plum), scale: 1.9f, icing: Palette.Blossom),
            AddTemplate(scene, Toy.Doughnut(chocolate), scale: 2, icing: chocolate, tilt: 50),
            AddTemplate(scene, Toy.CakeSlice(Palette.Honey), scale: 1.7f, icing: Palette.Honey, yaw: 55),
            AddTemplate(scene, highCake, scale: .68f, icing: Palette.Sky),
            AddTemplate(scene, Toy.Pie(), scale: .9f, icing: Palette.Poppy, tilt: 35),
            AddTemplate(scene, flatCake, scale: .7f, icing: Palette.Lime, tilt: 15),
        ];
    }

    static CakeAwayOrder AddTemplate(FoodFunSubScene scene, Toy toy, float scale, Colour icing, float yaw = 0, float tilt = 0)
    {
        var cake = scene.AddToyTemplate(toy.Name).Add<CakeAwayOrder>();
        scene.Add(toy, new(0, -.35f, 0), yaw, scale, cake.Transform).Transform.RotateInWorld(x: -tilt);
        cake.OrderSprite = new Portrait(toy) { Yaw = yaw, Pitch = 14 + tilt }.CreateTexture();
        cake.SkinColor = icing;
        cake.PulpColor = Palette.Straw;
        return cake;
    }
}
