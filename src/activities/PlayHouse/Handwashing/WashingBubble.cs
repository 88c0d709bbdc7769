namespace Mobbi.PlayHouse;

/// <summary>A bubble or a blob of soap on the canvas. Its shadow is part of its picture.</summary>
sealed class WashingBubble : Component
{
    /// <summary>In units of the canvas, at a scale of 1.</summary>
    const float FullSize = 380;

    public UiImage image = null!;

    Routine? life;

    /// <summary>A parent's scale says how far things drift on it; the bubble is as large on any.</summary>
    public void PutOn(UiRect parent, Vector2 at)
    {
        image.ShowOn(parent, at);
        image.Rect.Size = new(FullSize / parent.Size());
    }

    /// <summary>Ends whatever it did before.</summary>
    public void Live(IEnumerator<Wait> steps) => this.Restart(ref life, steps);

    public void StartShrinking()
    {
        if (Object.IsActiveInHierarchy) Live(Shrink());
    }

    IEnumerator<Wait> Shrink()
    {
        float from = this.Size();
        foreach (float share in Timed.During(4).TakeWhile(_ => this.Size() > .05f))
        {
            this.Resize(from * (1 - share));
            yield return Wait.Frame;
        }
        Object.IsActive = false;
    }
}
