using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Test helper that simulates the player at the train wash, where the train has just parked.</summary>
sealed class WashPlaythrough
{
    /// <summary>Opens the train wash.</summary>
    /// <param name="mud">Amount of mud on each cart, from 0 to 1. The length of the array is the number of carts.</param>
    public WashPlaythrough(params float[] mud) : this(PlaySession.Open(new TrainSetGoScene(Railway.TrainWashSection, mud.Length)))
    {
        // Sets the mud of all three carts, including carts that the train does not have yet.
        for (int cart = 0; cart < 3; cart++) Train.MudControllers[cart].SetDirtAmount(cart < mud.Length ? mud[cart] : 1);
        Play.WaitUntilParked();
    }

    /// <summary>Continues a test session in which the train has already arrived at the train wash.</summary>
    public WashPlaythrough(PlaySession play) => (Play, Wash) = (play, play.Find<SceneController_TWSH>("Train wash"));

    public PlaySession Play { get; }

    public SceneController_TWSH Wash { get; }

    public TSG_Tottle Worker => Wash.workerTottle;

    public bool IsConfettiFlying => Wash.confetti.confettiCenter.Count > 0;

    public bool IsBatteryShown => Wash.chargeStation.IsChargePanelShown;

    public static float GetMud(int cart) => Train.MudControllers[cart].CurrentDirtAmount;

    public static Vector2 PixelOver(int cart, float sideOffset = 0) =>
        OnScreen(Train.GetCartTransform(cart).Position + new Vector3(sideOffset, 0, -1));

    public void Tap(Component component) => Play.Tap(component.Name);

    public TestFinger TouchWorker() => Play.Touch(Worker.Transform.Position + new Vector3(0, 2.2f, 0));

    public void TapWorker() => TouchWorker().Lift();

    public void TapTrain() => Play.Tap(Train.Transform.Position + new Vector3(2.5f, 2, -1));

    public void WaitForWorker() => Play.WaitUntil(() => Worker is { IsIdle: true, IsBusy: false });

    public void Scrub(int cart)
    {
        var finger = Play.Touch(Wash.brush.Name);
        for (int stroke = 0; stroke < 60 && GetMud(cart) > 0; stroke++)
            finger.MoveTo(PixelOver(cart, stroke % 2 - .5f), seconds: .3f);
        finger.Lift().Wait(.5f);
    }

    public void Rinse(int cart)
    {
        Play.Touch(Wash.waterGun.Name).MoveTo(PixelOver(cart, sideOffset: -.5f)).MoveTo(PixelOver(cart, sideOffset: .5f), seconds: 1).Lift()
            .Wait(.5f);
    }

    public void PlugIn() => Play.Drag(Wash.charger.Name, Train.ChargerAttachPoint!.Transform.Position, holdSeconds: .5f);

    /// <summary>Taps the turbine until the train's battery is full and the plug disconnects.</summary>
    public void Charge()
    {
        for (int turn = 0; turn < 20 && Wash.charger.IsAttached; turn++) Play.Tap(Wash.chargeStation.Name).Wait(1);
    }

    public void Fetch(WashTool tool)
    {
        WaitForWorker();
        Tap(tool);
        Play.WaitUntil(() => tool.IsAttached);
        WaitForWorker();
    }

    public void CallDog()
    {
        var timer = Wash.dogSpawnTimer;
        for (int attempts = 0; attempts < 200 && !timer.dogTottle.Object.IsActive; attempts++) timer.TryStartDogShake();
    }
}
