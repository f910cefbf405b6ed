using Pemko.Workshop.Places;
using static Pemko.Workshop.Places.TemplateText;

namespace Pemko.Workshop.Film;

/// <summary>Turns the drawn shots of "Our story" into the templates of the film, with the pictures that they need.</summary>
static class FilmCommand
{
    public const string Help = "  film   writes the film \"Our story\" anew from tools/Workshop/art/film";

    const string Pack = "zbeducation";

    /// <summary>This many pictures that stand still at the back become one: the camera moves, and each of them would be drawn in every frame.</summary>
    const int FewestJoined = 3;

    public static int Run()
    {
        var (templates, drawn) = (MadeFiles.InPack(Pack, "Prefabs", "drawn"), MadeFiles.InPack(Pack, "Texture", "drawn"));
        var pictures = new FilmPictures(Pack, drawn);
        var film = new TemplateText("The film: its shots, and how the camera moves.", "film");
        film.Line(0, "film stretch");
        film.Line(1, "+ StoryFilm");
        foreach (var file in Directory.GetFiles(Path.Combine(Project.Root, "tools/Workshop/art/film"), "shot-*.json").Order())
        {
            var (name, shot) = (Path.GetFileNameWithoutExtension(file), ShotFile.Read(file));
            var set = new TemplateText($"{shot.Title}. {shot.Move}", "film");
            set.Line(0, $"{name} size=1136x640");
            int still = shot.Items.TakeWhile(FilmPictures.IsStill).Count();
            if (still >= FewestJoined) WriteScenery(set, pictures.Join($"scenery-{name[^1]}", shot.Items[..still]));
            foreach (var item in still >= FewestJoined ? shot.Items[still..] : shot.Items) new FilmThing(item, pictures).Write(set);
            set.Save(templates, name);
            WriteCamera(film, name, shot);
        }
        film.Save(templates, "film");
        templates.Write();
        drawn.Write();
        return 0;
    }

    static void WriteScenery(TemplateText set, string picture)
    {
        set.Line(1, $"scenery{At(FilmPictures.Left - 568, -320)} pivot=0,1");
        set.Line(2, $"+ Picture Sprite={picture} TakesTouches=no");
    }

    static void WriteCamera(TemplateText film, string name, ShotFile shot)
    {
        var camera = shot.Camera;
        film.Line(1, $"{name} size=1136x640");
        film.Line(2, $"+ FilmShot Set=Prefabs/{Pack}/drawn/{name} Length={Number(shot.Length)} Words={Pack}/{shot.Voice} Speaks={Number(shot.Speaks)}");
        film.Line(3, $"X={FilmCurve.Write(camera["x"]!, FilmCurve.Across)} Y={FilmCurve.Write(camera["y"]!, FilmCurve.Up)} Zoom={FilmCurve.Write(camera["s"]!)}");
    }
}
