namespace Mobbi.AirplaneAdventures;

/// <summary>Makes a character of the world trip eat the food it is holding, one serving at a time.</summary>
sealed class Eating(WW_Character character)
{
    const float ServingSeconds = 2.5f;

    public bool IsEating { get; private set; }

    /// <summary>Coroutine in which the character eats one serving of food.</summary>
    /// <param name="token">Token that becomes invalid when the character is interrupted. An interrupted serving is not used up.</param>
    public IEnumerator<Wait> EatServing(WW_Item food, GenerationCounter.Generation token)
    {
        IsEating = true;
        food.Draggable = false;
        character.eatingParticles.SetColors(food.skinColor, food.pulpColor);
        character.animator.SetTrigger("Eat");
        character.game.PlayVO(character.eat);
        try
        {
            yield return Wait.While(() => token.IsCurrent, timeout: ServingSeconds);
            if (token.IsCurrent) FinishServing(food);
        }
        finally
        {
            // The player can drag the remaining food away, and a character can eat it later.
            food.Draggable = true;
            IsEating = false;
        }
    }

    void FinishServing(WW_Item food)
    {
        food.Servings--;
        if (food.Servings > 0) return;
        character.ReleaseItem();
        food.Object.Destroy();
        character.LookAt(character.game.MainCam.Transform, seconds: 3);
    }
}
