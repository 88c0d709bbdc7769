namespace Mobbi.SpringToLife;

/// <summary>Growth of the plants in the garden. Each tap adds a part to a plant, and brings the garden closer to spring.</summary>
sealed class GardenGrowth(SceneController_SPUP game)
{
    /// <summary>Delay before the first part of a plant wobbles as a hint, in seconds.</summary>
    const float WobbleDelay = 1.5f;

    // Number of plant parts that the player has made grow. Does not include the very first part, which grows on its own.
    int currentGrownSegments;

    /// <summary>Whether the player has made only one plant part grow so far. This first tap starts the music.</summary>
    public bool IsFirstTap => currentGrownSegments == 1;

    /// <summary>Progress of the garden from winter to spring: the fraction of all plant parts that have grown, from 0 to 1.</summary>
    public float SpringPercentage
    {
        get
        {
            int grownParts = game.plants.Sum(static plant => plant.NumActiveParts);
            return (float)grownParts / game.plants.Sum(static plant => plant.NumParts);
        }
    }

    /// <summary>Invites the player to play: the first part of the first plant grows, and then wobbles as a hint.</summary>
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

    /// <summary>Makes a random plant that is still growing wobble as a hint. Returns false if there is none.</summary>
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
