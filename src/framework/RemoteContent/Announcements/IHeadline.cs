namespace Quillmark.Announcements;

/// <summary>Headline of an announcement in one language.</summary>
public interface IHeadline
{
    string Text { get; }

    /// <summary>HTML colour of the headline, such as "#FF0000".</summary>
    string Color { get; }
}
