using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Reunites a pet in the hotel with its owner. The player taps the pet to make it run to the owner, or drags it there.</summary>
sealed class PetReunion(PickSceneController game)
{
    Coroutine? celebrating;

    /// <summary>Makes the pet run to its owner and jump into the owner's arms. Does nothing if it is already on its way.</summary>
    public void SendPetTo(PickTottle owner, PickPet pet) => game.RunCoroutine(ReturnPet(pet, owner));

    IEnumerator<Wait> ReturnPet(PickPet pet, PickTottle owner)
    {
        if (!game.IsSearching) yield break;
        game.EndSearch();
        PlaySoundOnTransform(pet.positiveSound, pet.Transform);
        owner.IsTouchable = false;
        pet.IsTouchable = false;
        owner.collisionHandler.ShouldIgnoreCollisions = true;
        var running = pet.StartTask(task => pet.RunTo(task, owner));
        var turning = owner.StartTask(task => PickSceneController.TurnTo(task, pet.Transform));
        yield return Wait.Until(() => !running.IsRunning && !turning.IsRunning);
        PlaySoundOnTransform(SFX.rem_mobbi_item_transition, pet.Transform);
        while (pet.AttachPoint != owner.petHoldPoint)
        {
            yield return Wait.Until(() => pet.IsIdle);
            if (!TryJumpIntoArms(pet, owner)) yield return Wait.NextFrame;
        }
        yield return Wait.For(owner.CelebrateWithPet(pet));
    }

    static bool TryJumpIntoArms(PickPet pet, PickTottle owner) =>
        pet.JumpToAttachPoint(owner.petHoldPoint, duration: .35f, Utils.JumpCurve, curveMultiplier: 1.25f);

    /// <summary>
    /// Starts the celebration if the player has dragged the pet to its owner. Called when the pet arrives in the owner's arms.
    /// </summary>
    public void HandlePetInArms(PickPet pet, PickTottle owner)
    {
        owner.speechBubble.Pop();
        // If the pet has run there, the search is over, and ReturnPet starts the celebration.
        if (game.IsSearching) game.Restart(ref celebrating, CelebrateWhenReleased(pet, owner));
    }

    IEnumerator<Wait> CelebrateWhenReleased(PickPet pet, PickTottle owner)
    {
        yield return Wait.Until(() => !pet.IsDragging);
        if (pet.AttachPoint != owner.petHoldPoint) yield break;
        game.EndSearch();
        yield return Wait.For(owner.CelebrateWithPet(pet));
    }
}
