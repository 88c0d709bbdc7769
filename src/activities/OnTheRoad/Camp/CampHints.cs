using static Mobbi.OnTheRoad.StopForTheNightProp;

namespace Mobbi.OnTheRoad;

/// <summary>Prompts for an idle player at the camp, such as a wobbling prop.</summary>
sealed class CampHints(StopForTheNightSceneController camp, CamperTasks camperTasks)
{
    /// <summary>Shows a prompt for what the player can do next at the camp.</summary>
    public void ShowNext()
    {
        if (Array.Exists(camp.Campers, static camper => camper.IsInCar)) WaveFromCar();
        else if (!camp.IsUnpackingDone()) WobblePackedItems();
        else if (IsGuitarWanted()) WobbleGuitar();
        else if (camp.GetAvailableFig() is { } idleCamper) camperTasks.SendFigToStool(idleCamper, camp.GetAvailableStool());
        else WobblePot();
    }

    /// <summary>Makes the guitar wobble, and plays its sound.</summary>
    public void WobbleGuitar()
    {
        camp.guitar.Wobble();
        camp.PlaySoundOnTransform(SFX.or_uke_on_touch, camp.guitar.Transform);
    }

    void WaveFromCar()
    {
        foreach (var camper in camp.Campers)
        {
            if (camper.IsInCar) camper.WaveAtCamera();
        }
        camp.car.Honk();
    }

    void WobblePackedItems()
    {
        foreach (var item in camp.items)
        {
            if (item.IsPacked) item.Wobble();
        }
        camp.PlaySoundOnTransform(SFX.default_prompt_01, camp.items[0].Transform);
    }

    /// <summary>Whether the guitar is on the ground and a seated camper has free hands, so that a camper could play it.</summary>
    bool IsGuitarWanted()
    {
        bool hasIdleSitter = Array.Exists(camp.Campers, static camper => camper is { IsSitting: true, IsHoldingProp: false });
        return hasIdleSitter && camp.guitar.IsPlacedOnGround && camp.GetGuitarist() is not null;
    }

    /// <summary>Makes the pot wobble if it is on the ground.</summary>
    void WobblePot()
    {
        if (camp.items.Find(static item => item.PropName == SFTNPropName.Pot) is not { IsPlacedOnGround: true } pot) return;
        pot.Wobble();
        camp.PlaySoundOnTransform(SFX.default_prompt_01, pot.Transform);
    }
}
