namespace Mobbi.SoundsOfSummer;

/// <summary>Progress row at the top of the screen, with an icon for each note of the sequence.</summary>
sealed class NoteRow(UiRect row)
{
    /// <summary>Distance between the icons of two notes in the progress row, in canvas units.</summary>
    const float IconSpacing = 104;

    /// <summary>Icons in the progress row that stand for the notes that the player still has to repeat.</summary>
    readonly List<BreadcrumbItem_UNDE> breadcrumbsSequence = [];

    public void Clear()
    {
        foreach (var icon in row.Transform.Children.ToArray()) icon.Object.Destroy();
        breadcrumbsSequence.Clear();
    }

    /// <summary>Adds the icon of a note.</summary>
    /// <param name="creature">Sea creature that sings the note.</param>
    /// <param name="sequenceLength">Number of notes in the sequence.</param>
    public void Add(SequenceCreature_UNDE creature, int sequenceLength)
    {
        var icon = creature.breadcrumbPrefab.Object.Copy(row.Transform, isActive: true).Require<BreadcrumbItem_UNDE>();
        float centreIndex = (sequenceLength - 1) / 2f;
        icon.image.Rect.AnchoredPosition = new((breadcrumbsSequence.Count - centreIndex) * IconSpacing, 0);
        icon.SetFill(false);
        breadcrumbsSequence.Add(icon);
    }

    /// <summary>Highlights the next note that the player has to repeat.</summary>
    public void HighlightNext() => breadcrumbsSequence[0].Highlight();

    /// <summary>Marks the next note as repeated.</summary>
    public void FillNext()
    {
        breadcrumbsSequence[0].SetFill(true);
        breadcrumbsSequence.RemoveAt(0);
    }
}
