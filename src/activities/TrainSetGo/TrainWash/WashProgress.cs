namespace Mobbi.TrainSetGo;

/// <summary>Tracks which train carts have been scrubbed and rinsed since the train arrived at the train wash.</summary>
sealed class WashProgress
{
    const int CartSlots = 3;

    // For each train cart, whether it has been scrubbed since the train arrived, or did not need it.
    readonly bool[] sudsCompleted = new bool[CartSlots];

    // For each train cart, whether it has been rinsed since the train arrived, or did not need it.
    readonly bool[] rinsesCompleted = new bool[CartSlots];

    public bool AreAllSudsComplete => !sudsCompleted.Contains(false);

    public bool AreAllRinsesComplete => !rinsesCompleted.Contains(false);

    public bool IsScrubbed(int cart) => sudsCompleted[cart];

    public bool IsRinsed(int cart) => rinsesCompleted[cart];

    public void MarkScrubbed(int cart) => sudsCompleted[cart] = true;

    public void MarkRinsed(int cart) => rinsesCompleted[cart] = true;

    /// <summary>Marks a cart as not rinsed. Called when the brush covers it in fresh suds.</summary>
    public void MarkUnrinsed(int cart) => rinsesCompleted[cart] = false;

    /// <summary>Resets the progress of a cart. Called when the train arrives.</summary>
    /// <param name="isClean">Whether the cart is already clean and needs no washing.</param>
    public void Reset(int cart, bool isClean)
    {
        sudsCompleted[cart] = isClean;
        rinsesCompleted[cart] = isClean;
    }
}
