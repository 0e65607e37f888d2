/*
 * Gathers recipes from text and reads them into sounds on demand. Add files each line under the
 * heading above it; Find has RecipeOf turn an entry into a Recipe, which first reads the recipes
 * that its like, use and play lines name. Reading this late lets recipes refer to each other in
 * any order and across files, but a fault inside one shows only when it is needed. One Score
 * serves a whole recipe, so tunes and chords must stand above the play lines that use them.
 */
namespace Engine;

/// <summary>The recipes of all sound files, by name. Their format is described in content/sounds/README.md.</summary>
public sealed class SoundBook
{
    readonly Dictionary<string, Entry> entries = [];
    /// <summary>
    /// Filled only by recipes read without a fault; a faulty one is read, and fails, again at the
    /// next request.
    /// </summary>
    readonly Dictionary<string, Recipe> recipes = [];
    /// <summary>
    /// Names whose reading has begun but not ended; meeting one again means a circle.
    /// </summary>
    readonly HashSet<string> beingRead = [];

    /// <summary>The sounds that can be played; voices, which only other recipes use, are not among them.</summary>
    public IEnumerable<string> Names => entries.Where(entry => entry.Value.IsSound).Select(entry => entry.Key);

    /// <exception cref="ContentException">A line belongs to no recipe, or a name is used twice.</exception>
    public static SoundBook Read(string folder)
    {
        var book = new SoundBook();
        foreach (var file in Directory.Exists(folder) ? Directory.GetFiles(folder, "*.sound") : [])
            book.Add(Path.GetFileName(file), File.ReadAllText(file));

        return book;
    }

    /// <summary>Only sorts the lines; a recipe is read when it is first asked for.</summary>
    public void Add(string file, string text)
    {
        // Starts empty for each file, so a recipe cannot run on from one file into the next.
        Entry? entry = null;
        foreach (var (index, raw) in text.Split('\n').Index())
        {
            // A sharp inside a note begins no comment.
            var code = $" {raw}".Split(" #")[0].Trim();
            if (code.Length == 0)
                continue;

            var line = new RecipeLine(file, index + 1, code);
            // Indentation tells headings from bodies: a heading starts in the first column, a body
            // line with a space. Settings are not among the words, so a heading may carry them and
            // still match.
            if (line.Words is ["sound" or "voice", var name] && raw[0] != ' ')
            {
                if (!entries.TryAdd(name, entry = new Entry(line, [])))
                    throw line.Error($"\"{name}\" is the name of another recipe too");
            }
            else if (entry is null || raw[0] != ' ')
            {
                throw line.Error("\"sound NAME\" or \"voice NAME\" was expected");
            }
            else if (code[0] == '|' && entry.Body.Count > 0)
            {
                // A line starting with a bar line continues the one above. The bar line is passed
                // on as well and closes the bar before it, so the line above must not end with its
                // own.
                entry.Body[^1].Tail.AddRange(line.Words);
            }
            else
            {
                entry.Body.Add(line);
            }
        }
    }

    /// <summary>Null when there is no sound of that name.</summary>
    /// <exception cref="ContentException">Its recipe is faulty; the message names file and line.</exception>
    public Sound? Find(string name) => entries.GetValueOrDefault(name) is { IsSound: true } ? new Sound(RecipeOf(name)) : null;

    static Layer ReadLayer(RecipeLine line, Wave wave) => new(wave, RecipeLine.ParseSweep(line.Words.ElementAtOrDefault(1) ?? "x1"))
    {
        // Attack, decay, release and glide are divisors in Oscillator, which is why they must be
        // above 0, and a start below 0 could not be sliced from the buffer.
        At = line.Positive("at") ?? 0,
        Gain = line.Number("gain") ?? 1,
        Pan = line.Number("pan") ?? 0,
        Attack = line.Positive("attack") ?? 0.002f,
        Decay = line.Positive("decay") ?? 0.2f,
        Sustain = line.Positive("sustain") ?? 0,
        Hold = line.Positive("hold"),
        Release = line.Positive("release") ?? 0.1f,
        Glide = line.Positive("glide"),
        LowPass = line.Sweep("low"),
        HighPass = line.Sweep("high"),
        BandPass = line.Sweep("band"),
        Resonance = line.Positive("q") ?? 0.707f,
        Detune = line.Number("detune") ?? 0,
        Drive = line.Number("drive") ?? 0,
        Vibrato = line.Wobble("vibrato"),
        Tremolo = line.Wobble("tremolo"),
        Modulation = line.Wobble("fm"),
    };

    static Cue ReadCue(RecipeLine line, Recipe recipe)
    {
        // Note and hold stay those of Manner.Plain, 440 Hz and 0.2 seconds; only pitch and stretch
        // can be set here.
        var manner = Manner.Plain with { Pitch = line.Positive("pitch") ?? 1, Stretch = line.Positive("stretch") ?? 1 };
        return new Cue(recipe, manner, line.Positive("at") ?? 0, line.Number("gain") ?? 1, line.Number("pan") ?? 0);
    }

    Recipe RecipeOf(string name)
    {
        if (recipes.TryGetValue(name, out var known))
            return known;

        // This and the next check throw outside the try, so the fault is caught by the recipe that
        // named this one and reported at its line.
        if (!entries.TryGetValue(name, out var entry))
            throw new FormatException($"there is no sound or voice \"{name}\"");

        if (!beingRead.Add(name))
            throw new FormatException($"\"{name}\" is made of itself");

        // Follows the line being read, so that the catch below can name it.
        var current = entry.Head;
        try
        {
            var score = new Score(current.Positive("tempo"));
            var recipe = ReadHead(current, score);
            current.RejectUnknownSettings();
            foreach (var line in entry.Body)
            {
                ReadBody(current = line, recipe, score);
                line.RejectUnknownSettings();
            }

            return recipes[name] = recipe.Layers.Count + recipe.Cues.Count > 0 ? recipe : throw new FormatException("it is empty");
        }
        catch (FormatException fault)
        {
            throw current.Error(fault.Message);
        }
        finally
        {
            // Runs after a failure too; otherwise the next request would wrongly report a circle.
            beingRead.Remove(name);
        }
    }

    Recipe ReadHead(RecipeLine head, Score score)
    {
        var recipe = new Recipe(head.Word(1));
        if (head.Text("like") is { } name)
        {
            var model = RecipeOf(name);
            var cue = ReadCue(head, model);
            // The model becomes one cue, so pitch, stretch and gain apply to it whole, while level
            // and room settings carry over. The new lists matter: a copied record shares its
            // lists, and body lines would be added to the model's. A loop of 8 seconds at a
            // stretch of 0.5 becomes 4.
            recipe = model with { Name = recipe.Name, Layers = [], Cues = [cue], Loop = model.Loop * cue.Manner.Stretch };
        }

        // A loop is counted in the score's unit: at tempo 120 a bar is 4 * 60 / 120 = 2 seconds,
        // so loop=8 gives 16 seconds.
        return recipe with
        {
            Level = head.Number("level") ?? recipe.Level,
            Room = head.Number("room") ?? recipe.Room,
            Ring = head.Positive("ring") ?? recipe.Ring,
            Vary = head.Number("vary") ?? recipe.Vary,
            Loop = head.Positive("loop") * score.Unit ?? recipe.Loop,
        };
    }

    void ReadBody(RecipeLine line, Recipe recipe, Score score)
    {
        switch (line.Word(0))
        {
            case "use":
                recipe.Cues.Add(ReadCue(line, RecipeOf(line.Word(1))));
                break;
            case "play":
                score.Play(line, RecipeOf(line.Word(1)), recipe.Cues);
                break;
            case "tune":
                score.AddTune(line.Word(1), line.Tail);
                break;
            case "chords":
                score.AddChords(line.Words.Skip(1));
                break;
            // TryParse also accepts numbers, so without the letter check a line starting with 1
            // would pass as a triangle.
            case var word when Enum.TryParse(word, ignoreCase: true, out Wave wave) && char.IsLetter(word[0]):
                recipe.Layers.Add(ReadLayer(line, wave));
                break;
            case var word:
                throw new FormatException($"\"{word}\" is neither a wave nor use, play, tune or chords");
        }
    }

    sealed record Entry(RecipeLine Head, List<RecipeLine> Body)
    {
        /// <summary>
        /// Add makes entries only from lines whose first word is sound or voice, so that word is
        /// there.
        /// </summary>
        public bool IsSound => Head.Words[0] == "sound";
    }
}
