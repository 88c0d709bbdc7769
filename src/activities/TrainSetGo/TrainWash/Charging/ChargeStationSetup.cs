using Mobbi.Props;
using Toybox.Toys.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the wind turbine with its charger, and the battery panel above the engine.</summary>
static class ChargeStationSetup
{
    /// <summary>
    /// Adds the wind turbine that charges the train. Its rotor is high above the on-screen arrow button, so that taps on the rotor do not
    /// hit the button.
    /// </summary>
    /// <param name="chargerPosition">Position of the stand that holds the charger.</param>
    public static ChargeStation_TWSH AddChargeStation(this StationGround ground, Vector3 position, Vector3 chargerPosition)
    {
        var tower = ground.Object.AddChild("Charge station", position).WithModel(ChargeShapes.Tower).WithStandingBox(new(2.1f, 2.1f, 1.6f))
            .WithStandingBox(new(1.1f, ChargeShapes.HubPosition.Y, .8f));
        tower.Add<SphereCollider>(collider =>
        {
            collider.Centre = ChargeShapes.HubPosition;
            collider.Radius = ChargeShapes.RotorRadius + .3f;
        });
        var fan = tower.AddChild("Fan", ChargeShapes.HubPosition).WithModel(ChargeShapes.Rotor).Transform;
        var charger = AddCharger(ground, chargerPosition, position);
        return tower.Add<ChargeStation_TWSH>(station =>
        {
            station.fan = fan;
            station.charger = charger;
            station.chargingProgressPanel = AddPanel(ground);
        });
    }

    static Charger_TWSH AddCharger(StationGround ground, Vector3 position, Vector3 towerPosition)
    {
        float side = position.X < towerPosition.X ? -1 : 1;
        var standTop = ground.AddStand(position, Palette.Lime);
        var charger = ground.AddTool<Charger_TWSH>("Charger", standTop + new Vector3(.3f * side, .7f, 0), new(-35, 90 * side, -90 * side),
            HoldPosition.LeftHand, depth: WashToolSetup.TrainSideZ);
        charger.grip = new(0, 0, -.8f);
        charger.groundLevel = .9f;
        charger.dragRotation = new(-55, 25 * side, 0);
        charger.Object.Add<SphereCollider>(collider =>
        {
            collider.Centre = new(0, 0, -.35f);
            collider.Radius = 1.1f;
        });
        AddCable(ground, charger, towerPosition, side);
        return charger;
    }

    static void AddCable(StationGround ground, Charger_TWSH charger, Vector3 towerPosition, float side)
    {
        var outlet = ground.AddPoint("Cable outlet", towerPosition + new Vector3(.85f * side, .7f, -.2f), 90 * side);
        var cableEnd = charger.body.Object.WithModel(ChargeShapes.Charger).AddChild("Cable", new(0, 0, .05f - ChargeShapes.ChargerLength));
        cableEnd.AddHose<Hose_TWSH>(outlet, Palette.Night, cable =>
        {
            cable.width = .15f;
            cable.hoseElasticity = .22f;
        });
    }

    static ChargingProgressPanel_TWSH AddPanel(StationGround ground)
    {
        var sign = ground.Object.AddChild("Battery panel");
        // The battery panel is in front of all bricks on the engine, and beside the engine's face.
        var battery = sign.AddChild("Lift", new(0, 2.7f, -3.6f)).AddChild("Battery").WithModel(ChargeShapes.Battery);
        var panel = sign.Add<ChargingProgressPanel_TWSH>(panel =>
        {
            panel.animator = battery.Add<Animator>(animator => animator.Controller = ObjectControllers.ChargePanel);
            panel.filling = battery.AddChild("Filling", new(-ChargeShapes.BatteryLength / 2, 0, -.42f)).AddRenderer(ChargeShapes.Filling);
            panel.mouth = battery.AddPart("Mouth", ChargeShapes.Mouth, new(0, -.36f, -.58f)).Transform;
            panel.bolt = battery.AddPart("Bolt", ChargeShapes.Bolt, new(-2.15f, .95f, -.7f), new(0, 0, -8));
        });
        ParticleEffect.Sparkles.Instantiate(panel.bolt.Transform).Require<ParticleSystem>().Size = (.35f, .6f);
        // The battery panel is an overlay, and must not cast a shadow on the engine.
        foreach (var part in battery.GetAllInChildren<Renderer>()) part.Role = RenderRole.Backdrop;
        panel.bolt.IsActive = false;
        sign.IsActive = false;
        return panel;
    }
}
