namespace Velmor.UI;

/// <summary>Where the sheet of a lesson can stand, the best place first: twice at the upper edge, then above the mat.</summary>
public enum LessonSheetPlace { Middle, Left, AboveMat }
