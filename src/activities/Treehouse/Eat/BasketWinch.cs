namespace Mobbi.Treehouse;

/// <summary>Creates the winch: a basket on a rope that hangs from the oak, and the crank that moves it.</summary>
static class BasketWinch
{
    /// <summary>Adds the winch with its basket, rope and crank.</summary>
    public static WinchSystem_TH AddTo(EatScene scene)
    {
        Vector3 top = new(-3.05f, 2.45f, .75f);
        var basket = scene.AddToyRoot("Basket", top);
        basket.AddRenderer(CampsiteModels.Basket);
        basket.AddTouchArea(new Vector3(2.3f, 1.9f, 2), new(0, .75f, 0));
        var crank = scene.AddToyRoot("Crank", new(-1.95f, 2.1f, 1.25f));
        crank.AddRenderer(CampsiteModels.Crank);
        crank.AddTouchArea(1f);
        return basket.Add<WinchSystem_TH>(winch =>
        {
            winch.topPos = scene.AddMarker("Basket up", top, yaw: 0);
            winch.bottomPos = scene.AddMarker("Basket down", top with { Y = .1f }, yaw: 0);
            winch.steps =
            [
                winch.topPos,
                scene.AddMarker("First stop", top with { Y = 1.7f }, yaw: 0),
                scene.AddMarker("Second stop", top with { Y = .9f }, yaw: 0),
            ];
            winch.winchAttachPoint = scene.AddAttachPoint("Basket attach point", new(0, .45f, 0), parent: basket.Transform);
            winch.coil = crank.Add<BaseProp>();
            winch.lineRenderer = TreehouseSubScene.AddRope(basket);
            winch.stringStart = scene.AddMarker("Branch", new(-3.05f, 5.25f, .75f));
            winch.hookTop = basket.AddChild("Handle", new(0, 2.9f, 0)).Transform;
            winch.Duration = 1.8f;
        });
    }
}
