namespace Quillmark.InAppReview;

/// <summary>Marks the service that knows how much the app is used.</summary>
public interface IAppMetricsService;
