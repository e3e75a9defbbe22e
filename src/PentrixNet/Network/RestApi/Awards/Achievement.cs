using PentrixNet.Utils.Extensions;

namespace PentrixNet.Network.RestApi;

public enum AchievementStatus { New, Active, Retired, Null }
public enum AchievementUnicity { All, First, Float, Null }
public enum AchievementType { Normal, Officer, Event, Community, Null }

/// <summary>An achievement as the services send it. The game fills it in for its own achievements.</summary>
public sealed class JsonAchievement
{
    public sealed class Text
    {
        public string? lang, name, description;
    }

    public int id;
    /// <summary>Its name within its game.</summary>
    public string? tag;
    public string? status, unicity;
    /// <summary>The game's code.</summary>
    public string? game;
    public string? type;
    public bool secret;
    public int treasure, category;
    /// <summary>Addresses of images.</summary>
    public string? picture, ribbon;
    public Text[]? texts;
}

public sealed class Achievement(JsonAchievement from)
{
    public sealed record Text(string? Lang, string? Name, string? Description);

    public int Id { get; } = from.id;
    public string? Tag { get; } = from.tag;
    public AchievementStatus Status { get; } = Read(from.status, AchievementStatus.Null);
    public AchievementUnicity Unicity { get; } = Read(from.unicity, AchievementUnicity.Null);
    public string? Game { get; } = from.game;
    public AchievementType Type { get; } = Read(from.type, AchievementType.Null);
    public bool Secret { get; } = from.secret;
    public int Treasure { get; } = from.treasure;
    public int Category { get; } = from.category;
    public string? Picture { get; } = from.picture;
    public string? Ribbon { get; } = from.ribbon;
    public Text[] Texts { get; } = ApiText.List(from.texts, text => new Text(text.lang, text.name, text.description));

    (int, string?, AchievementStatus, AchievementUnicity, string?, AchievementType, bool, (int, int, string?, string?)) Members =>
        (Id, Tag, Status, Unicity, Game, Type, Secret, (Treasure, Category, Picture, Ribbon));

    /// <summary>The order of the texts plays no part.</summary>
    public override bool Equals(object? other) => other is Achievement achievement && Members == achievement.Members && !Texts.Diff(achievement.Texts).Any();
    public override int GetHashCode() => Members.GetHashCode();

    /// <summary>The services write the names in any case.</summary>
    static T Read<T>(string? name, T missing) where T : struct, Enum =>
        string.IsNullOrEmpty(name) ? missing : ApiText.Name<T>(char.ToUpperInvariant(name[0]) + name[1..].ToLowerInvariant()) ?? missing;
}
