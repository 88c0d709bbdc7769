namespace Quillmark.InAppReview;

/// <summary>Marker interface for the service that measures how much the app is used.</summary>
public interface IAppMetricsService;
