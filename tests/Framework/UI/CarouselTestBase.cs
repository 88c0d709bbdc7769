using Mobbi;
using Mobbi.UI;
using CoverFlowCellData = Mobbi.UI.MainMenuCoverFlowCell.CoverFlowCellData;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of the carousel of activities in the main menu.</summary>
public abstract class CarouselTestBase
{
    protected readonly CoverFlowLayout layout;
    protected readonly CoverFlowView view;
    protected readonly List<float> currentIndices = [];
    protected readonly List<string> drags = [];

    protected CarouselTestBase()
    {
        World.Start();
        Screen.Resize(width: 1280, height: 720);
        var camera = new SceneObject(name: "Camera").Add<Camera>();
        camera.Transform.Position = new(0, 0, -9);
        var ground = new SceneObject(name: "Ground");
        ground.Add<BoxCollider>().Size = new(30, 2, .1f);
        view = CreateFlow(camera, CreateCellTemplate());
        view.OnDragStart += () => drags.Add("start");
        view.OnDragEnd += () => drags.Add("end");
        layout = view.Get<CoverFlowLayout>()!;
        layout.OnCurrentIndexSet += currentIndices.Add;
    }

    protected static MainMenuCoverFlowCell CreateCellTemplate()
    {
        var template = new SceneObject(name: "Cell", isActive: false);
        template.Add<BoxCollider>();
        return template.Add<MainMenuCoverFlowCell>(cell => cell.spriteRenderer = template.Add<SpriteRenderer>());
    }

    protected static CoverFlowView CreateFlow(Camera camera, MainMenuCoverFlowCell template)
    {
        var flow = new SceneObject(name: "Row", isActive: false);
        var layout = flow.Add<CoverFlowLayout>();
        layout.pool = flow.Add<CoverFlowCellPool>();
        var view = flow.Add<CoverFlowView>();
        view.inputCamera = camera;
        view.layout = layout;
        view.template = template;
        flow.Add<CarouselSetup>(setup =>
        {
            setup.coverFlowView = view;
            setup.coverFlowLayout = layout;
        });
        return view;
    }

    protected void Open(int count)
    {
        view.data =
            [.. Enumerable.Range(0, count).Select(id => new CoverFlowCellData { model = new() { iapProductId = (MobbiIAPProductID)id } })];
        view.Object.IsActive = true;
        World.Step();
    }
}
