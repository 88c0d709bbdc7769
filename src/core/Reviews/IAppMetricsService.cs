namespace Quillmark.InAppReview;

/// <summary>Marker interface for the service that collects usage metrics.</summary>
public interface IAppMetricsService;
