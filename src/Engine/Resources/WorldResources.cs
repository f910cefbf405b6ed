using Pemko.Engine.Resources.Templates;
using Pemko.Engine.Scene;

namespace Pemko.Engine.Resources;

public static class WorldResources
{
    extension(World world)
    {
        /// <summary>The game's files by name.</summary>
        public ResourceLibrary Resources => world.Service<ResourceLibrary>();

        /// <summary>Screens, boards and parts by name.</summary>
        public TemplateLibrary Templates => world.Service<TemplateLibrary>();
    }
}
