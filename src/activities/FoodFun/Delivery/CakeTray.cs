namespace Mobbi.FoodFun;

/// <summary>Creates the tray that offers cakes for the customer. Its width depends on the number of cakes.</summary>
static class CakeTray
{
    /// <summary>Adds the tray with five cake slots, initially inactive.</summary>
    public static CakeChoicePanel AddTo(FoodFunSubScene scene)
    {
        var tray = scene.Add("Tray", new(-1.7f, 6.55f, -6.8f), new(6, 0, 0), scale: 1.65f).AddChild("Cakes");
        var panel = tray.Add<CakeChoicePanel>();
        panel.cakeBackgroundUISizes = [CreateModel(1.55f), CreateModel(2.75f), CreateModel(4.05f), CreateModel(5.15f), CreateModel(6.55f)];
        panel.cakeBackgroundUI = tray.AddChild("Backing", new(0, .7f, .2f)).AddRenderer(panel.cakeBackgroundUISizes[0]);
        panel.cakeBackgroundUI.Role = RenderRole.Backdrop;
        panel.cakeSelectionOptions = [.. Enumerable.Range(1, 5).Select(AddCakeSlot)];
        tray.IsActive = false;
        return panel;

        CakeAwayCakeSelection AddCakeSlot(int number)
        {
            var slot = tray.AddChild($"Cake {number}").Add<CakeAwayCakeSelection>();
            slot.spriteRenderer = slot.Object.AddChild("Picture").AddRenderer(texture: null, new Vector2(1.12f));
            slot.Object.WithBoxCollider(new(1.2f, 1.5f, .1f));
            return slot;
        }
    }

    static Model CreateModel(float width) => Model.Create(mesh =>
    {
        const float BorderWidth = .08f;
        const float Height = 1.5f;
        const float InnerHeight = Height - 2 * BorderWidth;
        var border = Symbols.CreateRectangle(mesh, width, Height, cornerRadius: .5f, bottom: -Height / 2);
        var surface = Symbols.CreateRectangle(mesh, width - 2 * BorderWidth, InnerHeight, cornerRadius: .43f, bottom: -InnerHeight / 2);
        mesh.SetPaint(Palette.Plum).AddExtruded(border, thickness: .1f, edgeRadius: .04f);
        using var _ = mesh.PushTransform(0, 0, -.04f);
        mesh.SetPaint(Palette.Milk.Unlit()).AddExtruded(surface, thickness: .1f, edgeRadius: .03f);
    });
}
