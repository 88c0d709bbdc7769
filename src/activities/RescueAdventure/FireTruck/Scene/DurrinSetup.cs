namespace Mobbi.RescueAdventure;

/// <summary>Adds the fireman Durrin, who stands on a box behind the cab. His hose can reach the police bike.</summary>
static class DurrinSetup
{
    /// <summary>Adds the fireman Durrin with his hose, and his spot on the fire engine.</summary>
    public static DurrinController AddDurrin(this SubScene scene, FireTruckSceneController game)
    {
        var truckBody = game.fireTruck.Body;
        var durrin = scene.AddTruckFireman<DurrinController>(game, Characters.Durrin, new(-3.7f, 0, CountryRoad.VergeZ), yaw: 160);
        durrin.firetruckAttachPoint =
            scene.AddMarker("Durrin attach point", new(-.2f, TruckPerch.Height, TruckPerch.X), yaw: -12, parent: truckBody);
        durrin.startLift = .35f;
        durrin.emission = 50;
        durrin.emissionFade = 150;
        durrin.nozzleRest = scene.AddMarker("Nozzle rest position", new(-.2f, TruckPerch.Height + .2f, -1), yaw: 0, parent: truckBody);
        durrin.particleWater = [scene.AddJetAtPolice(durrin, game)];
        scene.AddHose(durrin, truckBody);
        return durrin;
    }

    /// <summary>Adds the water jet of Durrin's hose. It collides only with the police bike.</summary>
    static ParticleSystem AddJetAtPolice(this SubScene scene, DurrinController durrin, FireTruckSceneController game)
    {
        var jet = scene.AddWaterJet(durrin, angle: 4, speed: 12);
        jet.CollisionLayers = 1u << PoliceBikeSetup.PoliceLayer;
        jet.Hit += (_, _) => game.policeBike.HitByWater();
        return jet;
    }

    static void AddHose(this SubScene scene, DurrinController durrin, Transform truckBody)
    {
        var anchor = scene.AddMarker("Hose anchor", new(.6f, TruckBody.DeckHeight + .2f, -2.4f), yaw: 0, parent: truckBody);
        var hose = durrin.nozzle.Object.AddHose(Palette.Honey, anchor, () => durrin.IsSquirtingWater);
        hose.gulpsAmount = 2;
        hose.gulpMagnitude = 2;
        hose.gulpInterval = .75f;
        hose.hoseElasticity = .1f;
        hose.bend = .35f;
    }
}
