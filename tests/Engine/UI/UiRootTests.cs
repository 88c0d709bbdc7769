namespace Toybox.Engine.Tests;

public sealed class UiRootTests
{
    sealed class ScaledScene : Scene
    {
        public override float ToyScale => .5f;

        protected override void Build() { }
    }

    sealed class SceneWithShade : Scene
    {
        public Vector2 ShadeSizeDuringBuild { get; private set; }

        protected override void Build() => ShadeSizeDuringBuild = Add<UiRoot>().Rect.AddChild("Shade").FillParent().Size;
    }

    sealed class Dialog : IPrefab
    {
        public string Name => "Dialog";

        public void Build(SceneObject sceneObject) => sceneObject.Add<UiRoot>();
    }

    [Fact]
    public void Ui_root_fills_the_screen_also_in_a_scene_with_another_scale()
    {
        UiScreen.Open();
        var parent = Scenes.Open(new ScaledScene()).Add("Parent").Transform;

        var dialog = new Dialog().Instantiate(parent).Get<UiRoot>()!.Rect;

        VectorAssert.Near(Vector2.Zero, dialog.LowerLeft());
        VectorAssert.Near(new(1280, 720), dialog.UpperRight());
    }

    [Fact]
    public void Ui_root_fills_the_screen_while_its_scene_is_being_built()
    {
        UiScreen.Open();

        var scene = Scenes.Open(new SceneWithShade());

        VectorAssert.Near(new(1280, 720), scene.ShadeSizeDuringBuild);
    }
}
