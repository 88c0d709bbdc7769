namespace Quillmark.Announcements;

public interface IHeadline
{
    string Text { get; }

    /// <summary>As HTML writes it.</summary>
    string Color { get; }
}
