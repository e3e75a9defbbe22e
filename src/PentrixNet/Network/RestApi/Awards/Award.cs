using System.Globalization;

namespace PentrixNet.Network.RestApi;

/// <summary>An achievement that a user has gained. It is named by its id or by its tag; -1 and null stand for none.</summary>
public sealed class Award
{
    public Award() : this(-1) { }

    public Award(int id, string? tag, int tableId = -1, int infoId = -1, DateTime? awardedUTC = null)
    {
        if (tag != null && tag.All(char.IsDigit)) throw new ArgumentException("The \"tag\" parameter must not be only composed by digit characters");
        Id = id;
        Tag = tag;
        TableId = tableId;
        InfoId = infoId;
        AwardedUTC = awardedUTC;
    }

    public Award(int id, int tableId = -1, int infoId = -1, DateTime? awardedUTC = null) : this(id, null, tableId, infoId, awardedUTC) { }
    public Award(string tag, int tableId = -1, int infoId = -1, DateTime? awardedUTC = null) : this(-1, tag, tableId, infoId, awardedUTC) { }

    public int Id { get; }
    public string? Tag { get; }
    /// <summary>The game in which it was gained.</summary>
    public int TableId { get; }
    public int InfoId { get; }
    public DateTime? AwardedUTC { get; }

    bool HasName => Id != -1 || Tag != null;

    /// <summary>One without a name equals nothing, not even itself.</summary>
    public override bool Equals(object? other) => HasName && other is Award { HasName: true } award
        && (award.Id, award.Tag, award.TableId, award.InfoId, award.AwardedUTC) == (Id, Tag, TableId, InfoId, AwardedUTC);

    public override int GetHashCode() => (Tag?.GetHashCode() ?? 0) ^ (AwardedUTC?.GetHashCode() ?? 0) ^ Id ^ InfoId ^ TableId;

    public override string ToString() =>
        $"Achievement : \n\tid : {Id}\n\ttag : {Tag}\n\ttableId : {TableId}\n\tinfoId : {InfoId}"
        + $"\n\tAwardedUTC : {AwardedUTC?.ToString(CultureInfo.CurrentCulture) ?? "?"}";
}
