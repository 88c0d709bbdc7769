namespace Mobbi.SpringToLife;

/// <summary>Growth of the garden's plants. Each tap adds a part to a plant and brings the garden closer to spring.</summary>
sealed class GardenGrowth(SceneController_SPUP game)
{
    /// <summary>Delay before the first plant wobbles to prompt the player, in seconds.</summary>
    const float WobbleDelay = 1.5f;

    // Number of plant parts that the player has made grow. Does not include the very first part, which grows on its own.
    int currentGrownSegments;

    /// <summary>Whether the player has grown exactly one plant part so far. This first tap starts the music.</summary>
    public bool IsFirstTap => currentGrownSegments == 1;

    /// <summary>Progress of the garden from winter to spring, from 0 to 1: the fraction of all plant parts that have grown.</summary>
    public float SpringPercentage
    {
        get
        {
            int grownParts = game.plants.Sum(static plant => plant.NumActiveParts);
            return (float)grownParts / game.plants.Sum(static plant => plant.NumParts);
        }
    }

    /// <summary>Invites the player to start: grows the first part of the first plant, which then wobbles as a prompt.</summary>
    public void InvitationToPlay()
    {
        game.plants[0].AddPart();
        game.After(WobbleDelay, WobbleActivePlants);
    }

    public void Grow(Plant_SPUP plant)
    {
        plant.AddPart();
        currentGrownSegments++;
    }

    /// <summary>Wobbles a random plant that is still growing, to prompt the player. Returns false if there is none.</summary>
    public bool TryWobbleGrowingPlant()
    {
        var growing = game.plants.Where(static plant => plant is { IsPlantActive: true, IsFullyGrown: false }).ToArray();
        if (growing.Length == 0) return false;
        GameRandom.Pick(growing).Wobble();
        return true;
    }

    void WobbleActivePlants()
    {
        foreach (var plant in game.plants)
            if (plant.IsPlantActive) plant.Wobble();
    }
}
