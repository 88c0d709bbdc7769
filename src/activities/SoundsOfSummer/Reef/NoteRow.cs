namespace Mobbi.SoundsOfSummer;

/// <summary>Progress row at the top of the screen, with an icon for each note of the current sequence.</summary>
sealed class NoteRow(UiRect row)
{
    /// <summary>Distance between neighbouring note icons in the progress row, in canvas units.</summary>
    const float IconSpacing = 104;

    /// <summary>Icons of the notes that the player has yet to repeat, in order.</summary>
    readonly List<BreadcrumbItem_UNDE> breadcrumbsSequence = [];

    public void Clear()
    {
        foreach (var icon in row.Transform.Children.ToArray()) icon.Object.Destroy();
        breadcrumbsSequence.Clear();
    }

    /// <summary>Adds a note icon to the progress row.</summary>
    /// <param name="creature">Sea creature that sings the note.</param>
    /// <param name="sequenceLength">Total number of notes in the sequence, for centring the row.</param>
    public void Add(SequenceCreature_UNDE creature, int sequenceLength)
    {
        var icon = creature.breadcrumbPrefab.Object.Copy(row.Transform, isActive: true).Require<BreadcrumbItem_UNDE>();
        float centreIndex = (sequenceLength - 1) / 2f;
        icon.image.Rect.AnchoredPosition = new((breadcrumbsSequence.Count - centreIndex) * IconSpacing, 0);
        icon.SetFill(false);
        breadcrumbsSequence.Add(icon);
    }

    /// <summary>Highlights the icon of the next note for the player to repeat.</summary>
    public void HighlightNext() => breadcrumbsSequence[0].Highlight();

    /// <summary>Fills the icon of the note that the player has just repeated.</summary>
    public void FillNext()
    {
        breadcrumbsSequence[0].SetFill(true);
        breadcrumbsSequence.RemoveAt(0);
    }
}
