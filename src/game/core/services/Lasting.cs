namespace Velmora.Game.Core.Services;

/// <summary>For services that a scene brings with it and that have to outlive it.</summary>
static class Lasting
{
    extension(Component service)
    {
        /// <summary>Takes its node out of the scene. A scene's own root has to stay.</summary>
        public void SurviveScenes()
        {
            if (service.Node.Parent is { } home && home != service.App.Scenes.Lasting) service.Node.MoveTo(service.App.Scenes.Lasting);
        }
    }
}
