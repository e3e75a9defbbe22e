/// <summary>Who sits at the table, for the pickers.</summary>
public interface ISeats
{
    string NameOf(int id);
    string HolderOfFaction(int faction);
    string HolderOfMat(int mat);
}
