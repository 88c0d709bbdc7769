using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Adds the entrance to the train wash: a gate over the track with hanging cloths, and a roller brush next to it.</summary>
static class WashGateSetup
{
    const float RimHeight = BathShapes.Height;

    public static void AddWashGate(this StationGround ground)
    {
        const float Width = 2 * (BathShapes.GateHalfWidth - .45f);
        AddRoller(ground, new(-9.9f, 0, BathSetup.Z - 1.2f));
        // The gate is at an angle to the track, so that its cloths are visible.
        var gate = ground.Add(BathShapes.Gate, new(-12, 0, Railway.RailsZ + .4f), yaw: -48);
        var stop = gate.Add<WashingStopController_TWSH>();
        stop.cloths = gate.HangCloths(6, new(0, RimHeight, 0), Width / 6, length: 4.7f);
        // The collider is above the seats, so that the player can touch a train inside the gate.
        gate.AddChild("Cloths", new(0, RimHeight - 1.4f, 0)).WithBoxCollider(new(Width, 3.4f, .2f))
            .AddTapResponse(SFX.tsg_cloth_movement).Tapped += stop.BlowCloths;
        // The trigger is wide, because the engine passes the cloths long before it reaches the station.
        var trigger = gate.Add<IncidentalTrigger_TSG>(trigger => trigger.radius = 22);
        trigger.OnTrainEnter += stop.OnTrainEntered;
        trigger.OnTrainExit += stop.OnTrainLeft;
    }

    static void AddRoller(StationGround ground, Vector3 position)
    {
        var roller = ground.Add(BathShapes.Roller, position);
        var bubbles = ground.AddIdleParticles(ParticleEffect.Bubbles, position.Add(y: 4, z: -1));
        roller.AddSprayResponse(SFX.tsg_cloth_movement, bubbles, count: 9, movement: "Spin");
    }
}
