namespace Mobbi.CreativeBuilding.Models;

/// <summary>All finished models side by side, to look at.</summary>
sealed class ModelShelf : Scene
{
    protected override void Build()
    {
        const float Apart = 8.4f;
        const int InARow = 4;
        var eye = Add<Camera>(new((InARow - 1) / 2f * Apart, 10.2f, -35), "Camera");
        (eye.IsMain, eye.Transform.LocalAngles) = (true, new(3, 0, 0));
        var stage = Add<Stage>(new(12, 0, 0));
        stage.Shaded = new(new(-20, -1, -6), new(20, 20, 12));
        for (int i = 0; i < AllModels.Plans.Length; i++)
        {
            var plan = AllModels.Plans[i];
            var place = Add(plan.Name, new(i % InARow * Apart, i < InARow ? 9 : 0, 0)).Transform;
            this.Paint("Shelf", Model.Of(static b => b.Body(new(8.2f, .4f), deep: 4)), new(0, -.4f, 0), Palette.Straw, place);
            foreach (var brick in plan.Bricks)
                this.Paint(brick.Shape.Name, brick.Shape.Model, plan.PlaceOf(brick), brick.Colour, place)
                    .Object.Get<ModelRenderer>()!.Role = Role.Toy;
        }
    }
}
